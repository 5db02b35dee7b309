import type { StyleProp, ViewStyle } from 'react-native';
import { View } from 'react-native';
import { addCommas } from '@/core/format';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  label: string;
  /** In won. Missing for options whose price is told at the consultation. */
  price?: number | null;
  containerStyle?: StyleProp<ViewStyle>;
};

export function SelectOptionField({ label, price, containerStyle }: Props) {
  const { adjustScale, gray500 } = useResponsiveStyle();
  return (
    <View
      style={[
        { flexDirection: 'row', alignItems: 'flex-start', gap: adjustScale(8), paddingVertical: adjustScale(12) },
        containerStyle,
      ]}
    >
      <KVIcon icon="icon-check-green-24" size={16} containerStyle={{ paddingTop: adjustScale(2) }} />
      <View style={{ flex: 1, gap: adjustScale(2) }}>
        <KVText b5 weight="600">
          {label}
        </KVText>
        {typeof price === 'number' && (
          <KVText b5 color={gray500}>
            {`${addCommas(price)}원`}
          </KVText>
        )}
      </View>
    </View>
  );
}

export const DefaultOptionField = (props: Omit<Props, 'price'>) => <SelectOptionField {...props} />;
