import { View } from 'react-native';
import { settings } from '@/core/settings';
import { useKVStyles } from '@/design-system/scaling';
import { KVWebView } from '@/features/home/public';

/** Of what stands in place of a page that has not come, in design points. */
const COVER = 320;

type Props = {
  id: number;
  title: string;
  /** In points, as the page tells it. */
  height: number;
  onHeightChange: (height: number) => void;
};

/** The text of an article, a page of our own site. It does not scroll: it says how high it is. */
export function ArticleBody({ id, title, height, onHeightChange }: Props) {
  const { adjustScale } = useKVStyles();
  const take = (text: string) => {
    const told = Number(text);
    if (Number.isFinite(told) && told > 0) onHeightChange(told);
  };
  return (
    <View style={{ height: height || adjustScale(COVER) }}>
      <KVWebView
        uri={`${settings.KAVRIN_WEBVIEW_URL}/content/html/${id}`}
        title={title}
        scrolls={false}
        allowsBackForwardNavigationGestures={false}
        onMessage={take}
      />
    </View>
  );
}
