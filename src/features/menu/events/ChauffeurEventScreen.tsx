import { useUser } from '@/core/atoms';
import { push } from '@/core/navigation';
import { settings } from '@/core/settings';
import { KVImage } from '@/design-system/KVImage';
import { useKVStyles } from '@/design-system/scaling';
import { useShortcutNavigation } from '@/gates/shortcuts/useShortcutNavigation';
import { keepStep } from '@/gates/stepAfterSignIn';
import { EventPage } from './EventPage';

const POSTER = `${settings.S3_IMG_BUCKET_URL}/driver_inapp_webview_img/chauffeur_1_20240122.png`;

export default function ChauffeurEventScreen() {
  const { isSignedIn } = useUser();
  const { navigateByScreenTypes } = useShortcutNavigation();
  const { windowWidth } = useKVStyles();
  const openChauffeur = () => navigateByScreenTypes('Chauffeur', 'webview');
  const signIn = () => {
    keepStep(openChauffeur);
    push('LoginSelectType');
  };
  return (
    <EventPage buttonText="지금 1만원 쿠폰받기" onPress={isSignedIn ? openChauffeur : signIn}>
      <KVImage uri={POSTER} width={windowWidth} aspectRatio={375 / 2843} />
    </EventPage>
  );
}
