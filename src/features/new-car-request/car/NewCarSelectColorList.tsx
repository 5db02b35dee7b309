import { type StyleProp, View, type ViewStyle } from 'react-native';
import { addCommas } from '@/core/format';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useKVTheme } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

/** `color_price` is in won. */
export type ChosenColor = { color_name: string; color_price?: number };

type Props = { externalColor: ChosenColor; internalColor?: string; containerStyle?: StyleProp<ViewStyle> };

function Row({ label, name, price }: Record<'label' | 'name' | 'price', string>) {
  const { gray400 } = useKVTheme();
  return (
    <RowView gap={8}>
      <KVText dt1 color={gray400}>
        {label}
      </KVText>
      <KVText dt1 numberOfLines={1} ellipsizeMode="tail" containerStyle={{ flex: 1 }}>
        {name}
      </KVText>
      <KVText dt1 weight="700">
        {price}
      </KVText>
    </RowView>
  );
}

/** The exterior and the interior colour with their prices. */
export function NewCarSelectColorList({ externalColor, internalColor, containerStyle }: Props) {
  const { gray200, adjustScale } = useResponsiveStyle();
  return (
    <View
      style={[
        { gap: adjustScale(4), paddingLeft: adjustScale(12), borderLeftWidth: 1, borderLeftColor: gray200 },
        containerStyle,
      ]}
    >
      <Row label="외장" name={externalColor.color_name} price={`+${addCommas(externalColor.color_price ?? 0)}원`} />
      <Row label="내장" name={internalColor || '미정'} price="상담 시 가격안내" />
    </View>
  );
}
