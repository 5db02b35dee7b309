import { View } from 'react-native';
import { push } from '@/core/navigation';
import { settings } from '@/core/settings';
import { useKVStyles } from '@/design-system/scaling';
import { KVWebView } from '@/features/menu/shared';

/**
 * The height until the page has reported its own, in design points: most articles reach below the window, and so what
 * follows them is out of sight from the start.
 */
const INITIAL_HEIGHT = 560;

type Props = {
  id: number;
  title: string;
  /** The height that the page has reported, in points; 0 until then. */
  height: number;
  onHeightChange: (height: number) => void;
};

/** The text of an article: a web page of the service, which does not scroll by itself but reports its height. */
export function ArticleBody({ id, title, height, onHeightChange }: Props) {
  const { adjustScale } = useKVStyles();
  const readHeight = (text: string) => {
    const reportedHeight = Number(text);
    if (Number.isFinite(reportedHeight) && reportedHeight > 0) onHeightChange(reportedHeight);
  };
  return (
    <View style={{ height: height || adjustScale(INITIAL_HEIGHT) }}>
      <KVWebView
        uri={`${settings.KAVRIN_WEBVIEW_URL}/content/html/${id}`}
        title={title}
        canScroll={false}
        allowsBackForwardNavigationGestures={false}
        onMessage={readHeight}
        onLink={(uri) => push('CommonWebView', { uri, hasHeader: true })}
      />
    </View>
  );
}
