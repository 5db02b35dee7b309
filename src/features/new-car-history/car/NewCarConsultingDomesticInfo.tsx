import { addCommas } from '@/core/format';
import { KVText } from '@/design-system/KVText';
import { useKVTheme } from '@/design-system/theme';
import { ExpectedPriceRow } from '@/features/new-car-request/shared';
import type { NewCarLabelItem } from './NewCarImmediatelyLabel';
import { PriceBlock } from './PriceBlock';

type Props = { infoData?: readonly NewCarLabelItem[]; price: number };

/** The expected price of a car. */
export function NewCarConsultingDomesticInfo({ infoData, price }: Props) {
  const { green500 } = useKVTheme();
  return (
    <PriceBlock labels={infoData}>
      <ExpectedPriceRow isDomestic>
        <KVText b3 weight="700" color={green500}>{`${addCommas(price)}원`}</KVText>
      </ExpectedPriceRow>
    </PriceBlock>
  );
}
