import { useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { addCommas } from '@/core/format';
import type { IconKey } from '@/design-system/assetRegistry';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { KVTextInput } from '@/design-system/KVTextInput';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const MAX_DIGITS = 10;
/** As many digits with their commas. A pasted number has no commas: its digits are cut off after the tenth. */
const MAX_LENGTH = 13;

type Props = {
  icon: IconKey;
  name: string;
  /** Won. */
  price: number;
  onChangePrice: (price: number) => void;
  /** `y`: the card's distance from the top, in points. */
  onFocus: (y: number) => void;
  style?: StyleProp<ViewStyle>;
};

export function RepairPriceInputCard({ icon, name, price, onChangePrice, onFocus, style }: Props) {
  const { adjustScale, gray300 } = useResponsiveStyle();
  const y = useRef(0);
  return (
    <View
      onLayout={({ nativeEvent }) => {
        y.current = nativeEvent.layout.y;
      }}
      style={[{ gap: adjustScale(8) }, style]}
    >
      <RowView justifyContent="flex-start" gap={8}>
        <KVIcon icon={icon} />
        <KVText b4 weight="600" containerStyle={{ flexShrink: 1 }}>
          {name}
          <KVText b4 weight="400" color={gray300}>
            {' (선택)'}
          </KVText>
        </KVText>
      </RowView>
      <KVTextInput
        accessibilityLabel={`${name} 금액`}
        value={price ? addCommas(price) : ''}
        placeholder="0"
        unit="원"
        inputMode="numeric"
        maxLength={MAX_LENGTH}
        onFocus={() => onFocus(y.current)}
        onChangeText={(text) => onChangePrice(Number(text.replace(/\D/g, '').slice(0, MAX_DIGITS)))}
      />
    </View>
  );
}
