import { type StyleProp, View, type ViewStyle } from 'react-native';
import { addCommas } from '@/core/format';
import { DashedLine } from '@/design-system/DashedLine';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  labelList: { key: string; value: string }[];
  paymentAmount: number;
  paymentMethodName: string;
  containerStyle?: StyleProp<ViewStyle>;
};

const createStyles = ({ adjustScale, gray200 }: StyleValues) => ({
  box: {
    borderWidth: 1,
    borderRadius: adjustScale(12),
    padding: adjustScale(20),
    gap: adjustScale(12),
    borderColor: gray200,
  },
});

/** The receipt of a payment: rows about the service, the amount and the card. */
export function PaymentReceipt({ labelList, paymentAmount, paymentMethodName, containerStyle }: Props) {
  const { styles, gray200, gray500 } = useResponsiveStyle(createStyles);
  return (
    <View style={[styles.box, containerStyle]}>
      {labelList.map(({ key, value }) => (
        <RowView key={key}>
          <KVText b4 color={gray500}>
            {key}
          </KVText>
          <KVText b4>{value}</KVText>
        </RowView>
      ))}
      <RowView>
        <DashedLine color={gray200} />
      </RowView>
      <RowView alignItems="flex-start">
        <KVText b4>결제금액</KVText>
        <View>
          <KVText b3 weight="700" textAlign="right">
            {`${addCommas(paymentAmount)}원`}
          </KVText>
          <KVText b5 color={gray500} textAlign="right">
            {paymentMethodName}
          </KVText>
        </View>
      </RowView>
    </View>
  );
}
