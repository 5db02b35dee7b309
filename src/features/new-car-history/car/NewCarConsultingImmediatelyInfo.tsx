import type { StyleProp, ViewStyle } from 'react-native';
import { isPaidByMonth } from '@/core/constants/newCar';
import { addCommas, wonText } from '@/core/format';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useKVTheme } from '@/design-system/theme';
import type { NewCarLabelItem } from './NewCarImmediatelyLabel';
import { PriceBlock } from './PriceBlock';

type Props = {
  infoData?: readonly NewCarLabelItem[];
  /** The price in won, the monthly payment in won and the discount in whole percent. */
  priceInfo: { sale_price?: number | null; monthly_price?: number | null; discount_percent?: number | null };
  paymentType: string;
  /** In won. */
  originalPrice?: number | null;
  /** Shows the price before a discount. */
  hasOriginalPrice?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
};

/** The price of a car in stock: the total, or the monthly payment. */
export function NewCarConsultingImmediatelyInfo(props: Props) {
  const { infoData, priceInfo, paymentType, originalPrice, hasOriginalPrice = false, containerStyle } = props;
  const { sale_price, monthly_price } = priceInfo;
  const discount_percent = priceInfo.discount_percent ?? 0;
  const { error, gray400 } = useKVTheme();
  const isByMonth = isPaidByMonth(paymentType);
  // For some cars the monthly payment is only named at the consultation.
  const monthlyText = monthly_price ? `월 ${addCommas(monthly_price)}원` : '상담 문의';
  return (
    <PriceBlock labels={infoData} containerStyle={containerStyle}>
      {hasOriginalPrice && discount_percent > 0 && (
        <RowView justifyContent="flex-end" gap={4}>
          <KVText b5 weight="700" color={error}>{`${discount_percent}%`}</KVText>
          <KVText b5 color={gray400} style={{ textDecorationLine: 'line-through' }}>
            {`${addCommas(originalPrice)}원`}
          </KVText>
        </RowView>
      )}
      <RowView gap={12}>
        <KVText b4 weight="700">
          {isByMonth ? '예상 납입금액' : '예상 구매가격'}
        </KVText>
        <KVText b3 weight="700">
          {isByMonth ? monthlyText : wonText(sale_price || undefined)}
        </KVText>
      </RowView>
    </PriceBlock>
  );
}
