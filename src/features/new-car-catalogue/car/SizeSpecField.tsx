import { View } from 'react-native';
import type { ImageKey } from '@/design-system/assetRegistry';
import { KVImage } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';

type Props = {
  title: string;
  content: string;
  /** The number that marks it in the drawing above. */
  order?: number;
};

export function SizeSpecField({ title, content, order }: Props) {
  const { adjustScale } = useKVStyles();
  const { gray500 } = useKVTheme();
  const badge = adjustScale(16);
  return (
    <View style={{ flexDirection: 'row', alignItems: 'flex-start', paddingVertical: adjustScale(12) }}>
      {/* Without a number the room stays, so that the titles stand in line. */}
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
