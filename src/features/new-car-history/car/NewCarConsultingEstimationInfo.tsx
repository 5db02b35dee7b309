import { View } from 'react-native';
import { addCommas, wonText } from '@/core/format';
import { KVDivider } from '@/design-system/KVDivider';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { NewCarLabelItem } from './NewCarImmediatelyLabel';

/** The part of the price with this title is shown in red, with a minus. */
const DISCOUNT = '제안 할인금액';

type Props = {
  /** The parts of the price, in won. A part without an amount, or with a text in its place, reads "없음". */
  infoData: readonly NewCarLabelItem<number | string>[];
  totalPrice?: number | null;
};

/** The price of a dealer's quote, with its parts. */
export function NewCarConsultingEstimationInfo({ infoData, totalPrice }: Props) {
  const { error, gray100, gray400, adjustScale } = useResponsiveStyle();
  return (
    <View style={{ gap: adjustScale(8) }}>
      {infoData.map(({ title, desc }) => (
        <RowView key={title} gap={12}>
          <KVText b5 color={gray400}>
            {title}
          </KVText>
          <KVText b5 color={title === DISCOUNT ? error : undefined}>
            {typeof desc === 'number' ? `${title === DISCOUNT ? '-' : ''}${addCommas(desc)}원` : '없음'}
          </KVText>
        </RowView>
      ))}
      <KVDivider size={1} color={gray100} containerStyle={{ marginVertical: adjustScale(8) }} />
      <RowView gap={12}>
        <KVText b4 weight="700">
          예상 구매가격
        </KVText>
        <KVText b3 weight="700">
          {wonText(totalPrice)}
        </KVText>
      </RowView>
    </View>
  );
}
