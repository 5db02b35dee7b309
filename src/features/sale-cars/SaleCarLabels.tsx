import { NewCarImmediatelyLabel } from '@/features/new-car-history/shared';

const UNDECIDED = '미정';

type Props = { externalColor?: string | null; internalColor?: string | null; options?: readonly string[] | null };

/** The colours and options of a car. */
export const SaleCarLabels = ({ externalColor, internalColor, options }: Props) => (
  <>
    <NewCarImmediatelyLabel title="외장색상" desc={externalColor || UNDECIDED} />
    <NewCarImmediatelyLabel title="내장색상" desc={internalColor || UNDECIDED} />
    <NewCarImmediatelyLabel title="추가옵션" desc={options?.join(', ')} />
  </>
);
