import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { KVTextInput } from '@/design-system/KVTextInput';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

/** A button that fills the field beside it with the car's price. */
function PriceButton({ onPress }: { onPress: () => unknown }) {
  const { gray50, gray100, gray700, adjustScale } = useResponsiveStyle();
  return (
    <KVPressable
      accessibilityLabel="차량금액 전액입력"
      onPress={onPress}
      style={{
        height: adjustScale(52),
        alignItems: 'center',
        justifyContent: 'center',
        paddingHorizontal: adjustScale(14),
        borderWidth: 1,
        borderColor: gray100,
        borderRadius: adjustScale(8),
        backgroundColor: gray50,
      }}
    >
      <KVText dt1 color={gray700}>
        차량금액
      </KVText>
      <KVText b5 weight="700" color={gray700}>
        전액입력
      </KVText>
    </KVPressable>
  );
}

type Props = {
  label?: string;
  placeholder: string;
  value: string;
  isError: boolean;
  onChangeText: (text: string) => unknown;
  onPriceButtonPress: () => unknown;
};

/** A field for an amount in 만원, with a button that fills in the car's price. */
export const NewCarPriceInput = ({ onPriceButtonPress, label, placeholder, ...input }: Props) => (
  <RowView gap={8} alignItems="flex-end">
    <KVTextInput
      {...input}
      label={label}
      accessibilityLabel={placeholder}
      placeholder={placeholder}
      isRequired
      unit="만원"
      inputMode="numeric"
      keyboardType="number-pad"
      containerStyle={{ flex: 1 }}
    />
    <PriceButton onPress={onPriceButtonPress} />
  </RowView>
);
