import { useUser } from '@/core/atoms';
import { push } from '@/core/navigation';
import { settings } from '@/core/settings';
import { KVImage } from '@/design-system/KVImage';
import { useKVStyles } from '@/design-system/scaling';
import { useShortcuts } from '@/gates/shortcuts/useShortcuts';
import { EventPage } from './EventPage';

const POSTER = `${settings.S3_IMG_BUCKET_URL}/driver_inapp_webview_img/chauffeur_1_20240122.png`;

export default function ChauffeurEventScreen() {
  const { isSignedIn } = useUser();
  const { navigateByScreenTypes } = useShortcuts();
  const { windowWidth } = useKVStyles();
  return (
    <EventPage
      buttonText="지금 1만원 쿠폰받기"
      onPress={() => (isSignedIn ? navigateByScreenTypes('Chauffeur', 'webview') : push('LoginSelectType'))}
    >
      <KVImage uri={POSTER} width={windowWidth} aspectRatio={375 / 2843} />
    </EventPage>
  );
}
