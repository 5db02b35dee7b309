import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { loadMyCars } from '@/api/queries/myCars';
import { loadProfile } from '@/api/queries/profile';
import { KVBaseModal } from '@/design-system/KVBaseModal';
import { KVImage } from '@/design-system/KVImage';
import { useKVPermissions } from '@/design-system/useKVPermissions';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { signWithBootUp } from '@/features/account/public';
import { getAuthData } from '@/features/chauffeur/public';
import { useBanners } from '@/features/menu/public';
import { loadHomeEarly } from '@/features/new-car-catalogue/public';
import { links } from '@/platform/links';
import { statusBar } from '@/platform/statusBar';
import { system } from '@/platform/system';
import { boot } from './boot/boot';
import { UpdateProgreeView } from './boot/UpdateProgreeView';
import type { UpdatePrompt } from './boot/versionGate';
import { tabToOpen } from './lastTab';

/** A promise with its `resolve`. */
function deferred() {
  let resolve = () => {};
  const promise = new Promise<void>((resolvePromise) => {
    resolve = resolvePromise;
  });
  return { promise, resolve };
}

export function SplashScreen() {
  const navigation = useNavigation();
  const { top } = useSafeAreaInsets();
  const { white, windowWidth, windowHeight } = useResponsiveStyle();
  const { isBannerLoaded } = useBanners();
  const { getFcmToken, requestInitPermissions } = useKVPermissions();
  const [isImageLoaded, setImageLoaded] = useState(false);
  const [prompt, setPrompt] = useState<UpdatePrompt>('none');
  const [progress, setProgress] = useState(0);
  const [picturesLoaded] = useState(deferred);
  const [updatePostponed] = useState(deferred);

  useEffect(() => {
    if (isImageLoaded && isBannerLoaded) picturesLoaded.resolve();
  }, [isImageLoaded, isBannerLoaded, picturesLoaded]);

  // Runs once each time the splash is shown. The functions may be those of the first render: each reads current values. A
  // layout effect runs before the banners are asked for: the user's data must not queue behind them.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the start runs once
  useLayoutEffect(() => {
    const start = async () => {
      // The status bar may begin with white text, which cannot be read on the app's white pages.
      statusBar.setStyle('dark');
      const tab = tabToOpen();
      void tab.then((name) => name === 'NewCarTab' && loadHomeEarly());
      await boot({
        picturesLoaded: picturesLoaded.promise,
        askForUpdate: (kind) => {
          setPrompt(kind);
          return updatePostponed.promise;
        },
        showProgress: setProgress,
        getFcmToken,
        requestInitPermissions,
        signWithBootUp,
        loadSession: () => Promise.allSettled([loadProfile(), loadMyCars(), getAuthData()]),
      });
      navigation.dispatch(StackActions.replace('MainBottomTab', { screen: await tab }));
    };
    void start();
  }, []);

  /** A forced update cannot be put off, not even by the back key while the store opens. */
  const postpone =
    prompt === 'optional'
      ? () => {
          setPrompt('none');
          updatePostponed.resolve();
        }
      : undefined;

  return (
    <View style={{ flex: 1, backgroundColor: white }}>
      <KVImage
        img="main-splash"
        width={windowWidth}
        // Android may leave the status bar out of the window's height. The picture fills the space behind it, too.
        height={windowHeight + (system.os === 'android' ? top : 0)}
        // On wide windows, as of tablets and open foldables, "cover" would cut off most of the picture.
        resizeMode={windowHeight / windowWidth < 1.2 ? 'contain' : 'cover'}
        onLoadEnd={() => setImageLoaded(true)}
      />
      {progress > 0 && <UpdateProgreeView progress={progress} />}
      {prompt !== 'none' && (
        <KVBaseModal
          visible
          title="업데이트 안내"
          desc={'더 빠르고 쾌적한 카브린 이용을 위해\n최신 버전을 준비했습니다.\n앱을 업데이트하고 이용해주세요.'}
          confirmTitle="지금 업데이트"
          onConfirmPress={links.openStore}
          cancelTitle={postpone && '나중에'}
          onCancelPress={postpone}
        />
      )}
    </View>
  );
}
