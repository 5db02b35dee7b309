import { View } from 'react-native';
import type { ImageKey } from '@/design-system/assetRegistry';
import { KVImage } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  title: string;
  content: string;
  /** The number of this measure in the drawing above. */
  order?: number;
};

export function SizeSpecField({ title, content, order }: Props) {
  const { adjustScale, gray500 } = useResponsiveStyle();
  const badge = adjustScale(16);
  return (
    <View style={{ flexDirection: 'row', alignItems: 'flex-start', paddingVertical: adjustScale(12) }}>
      {/* The room for a number is always kept, so that the titles line up. */}
      <View style={{ width: badge, height: badge, marginTop: adjustScale(2), marginRight: adjustScale(8) }}>
        {!!order && <KVImage img={`round-number-${order}` as ImageKey} width={badge} height={badge} />}
      </View>
      <KVText b5 color={gray500} containerStyle={{ width: adjustScale(100) }}>
        {title}
      </KVText>
      <KVText b5 weight="600" containerStyle={{ flex: 1 }}>
        {content}
      </KVText>
    </View>
  );
}
