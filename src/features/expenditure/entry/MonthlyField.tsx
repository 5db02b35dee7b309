import { GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { KVToggle } from '@/design-system/KVToggle';
import { tellOfMonthlyEntry } from '../tellOfMonthlyEntry';
import type { EntryFieldProps } from './fields';
import { MONTHLY_STOP } from './questions';
import { SectionItem } from './SectionItem';

export function MonthlyField({ form, change, storedEntry }: EntryFieldProps) {
  const { isMonthlyExpenditure: isOn = false } = form;
  const toggle = () => {
    // Turning it off deletes the later repetitions of a stored entry.
    if (isOn && storedEntry) {
      return GlobalBaseModal.open({
        ...MONTHLY_STOP,
        // The button "그만하기": it stops the repetition.
        onCancelPress: () => change({ isMonthlyExpenditure: false }),
      });
    }
    change({ isMonthlyExpenditure: !isOn });
    if (!isOn) tellOfMonthlyEntry();
  };
  return (
    <SectionItem
      label="매월 지출로 등록"
      rightComponent={<KVToggle accessibilityLabel="매월 지출로 등록" onOff={isOn} onToggle={toggle} />}
    />
  );
}
