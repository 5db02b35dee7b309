import { View } from 'react-native';
import { settings } from '@/core/settings';
import { useIsOnTop } from '@/core/useScreenStatus';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { links } from '@/platform/links';
import { PageView } from '@/platform/webView';

const playerPage = (video: string) => `<!DOCTYPE html>
<html lang="ko">
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
  html, body, iframe { display: block; width: 100%; height: 100%; margin: 0; padding: 0; border: 0 }
</style>
<iframe title="동영상" src="${settings.VIDEO_PLAYER_URL}/embed/${video}?playsinline=1"
  allow="autoplay; encrypted-media; fullscreen; picture-in-picture" allowfullscreen></iframe>
</html>`;

/** The player of the video service. It plays only in a page that has an address, which is why `baseUrl` is set. */
export function VideoPlayer({ video }: { video?: string }) {
  const { adjustScale, black, gray100 } = useResponsiveStyle();
  // Otherwise the film could still be heard while another screen covers this one.
  const isOnTop = useIsOnTop();
  return (
    <View style={{ height: adjustScale(212), backgroundColor: video ? black : gray100 }}>
      {video && isOnTop && (
        <PageView
          title="동영상"
          source={{ html: playerPage(video), baseUrl: settings.KAVRIN_WEBVIEW_URL }}
          canScroll={false}
          // The player's links to the film's own page, for example.
          onLink={(address) => links.open(address).catch(() => {})}
          style={{ flex: 1 }}
        />
      )}
    </View>
  );
}
