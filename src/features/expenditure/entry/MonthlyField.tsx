import { GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { KVToggle } from '@/design-system/KVToggle';
import { Toast } from '@/design-system/Toast';
import { aboveStepButton } from '../steps/StepButton';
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
    if (!isOn) Toast.info('manage', { text: '설정한 일자에 매월 등록할게요', containerStyle: aboveStepButton });
  };
  return (
    <SectionItem
      label="매월 지출로 등록"
      rightComponent={<KVToggle accessibilityLabel="매월 지출로 등록" onOff={isOn} onToggle={toggle} />}
    />
  );
}
