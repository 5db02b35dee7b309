import { useToday } from '@/core/clock';
import { ChoiceBottomSheet } from '@/design-system/ChoiceBottomSheet';
import { type PeriodOption, periodOptions } from './periods';

type Props = {
  visible: boolean;
  /** The sheet has slid out: hide it. */
  onClose: () => void;
  onPressItem: (option: PeriodOption) => void;
  selected: PeriodOption;
};

/** The sheet to choose a period. Each period ends today. */
export const PeriodBottomSheet = ({ selected, ...sheet }: Props) => (
  <ChoiceBottomSheet
    {...sheet}
    label="기간"
    items={periodOptions(useToday())}
    textOf={({ content }) => content}
    isSelected={({ title }) => title === selected.title}
  />
);
