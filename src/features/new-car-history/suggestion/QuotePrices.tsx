import { View } from 'react-native';
import type { NewCarMatchingSuggestion } from '@/api/rest/newCar.types';
import { wonText } from '@/core/format';
import { KVDivider } from '@/design-system/KVDivider';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

/** An amount with its sign, which 0 does not have. A missing one counts as 0. */
const signed = (sign: string, won?: number | null) => (won ? sign : '') + wonText(won ?? 0);

/** The price of a quote, with its parts. */
export function QuotePrices({ quote }: { quote: NewCarMatchingSuggestion }) {
  const { adjustScale, gray100, gray500, 'new-car-error': red } = useResponsiveStyle();
  const rows = [
    { title: '차량가격', text: signed('', quote.vehicle_base_amount) },
    { title: '옵션가격', text: signed('+', quote.vehicle_add_amount) },
    { title: '제안 할인금액', text: signed('-', quote.vehicle_discount_amount), color: red },
    { title: '출고가능 여부', text: quote.expected_delivery_date ? '출고대기 필요' : '즉시출고 가능' },
  ];
  return (
    <View style={{ gap: adjustScale(8) }}>
      {rows.map(({ title, text, color }) => (
        <RowView key={title}>
          <KVText b5 color={gray500}>
            {title}
          </KVText>
          <KVText b5 weight="500" color={color}>
            {text}
          </KVText>
        </RowView>
      ))}
      <KVDivider size={1} color={gray100} />
      <RowView>
        <KVText b5 color={gray500}>
          예상 구매가격
        </KVText>
        <KVText b3 weight="600">
          {wonText(quote.vehicle_total_amount)}
        </KVText>
      </RowView>
    </View>
  );
}
