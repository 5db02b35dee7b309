import { appStorage } from '@/core/appStorage';
import { now } from '@/core/clock';
import { dayjs } from '@/core/date';
import { push } from '@/core/navigation';
import { Toast } from '@/design-system/Toast';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { useShortcutNavigation } from '@/gates/shortcuts/useShortcutNavigation';
import { useAutoWrite } from '../auto-entry/useAutoWrite';
import { aboveStepButton } from '../steps/StepButton';
import { useLogCar } from '../useLogCar';

const DISMISSED_DATE_KEY = 'expenditureLogAutoWriteBottomSheetShutdownDate';
const DAYS_UNTIL_NEXT_OFFER = 90;

/** Whether the user has answered "다음에" in the last 90 days. A stored text that is no date counts as recent. */
async function isDismissed() {
  const day = await appStorage.getLocalStorageItem<string>(DISMISSED_DATE_KEY).catch(() => null);
  return day !== null && !(dayjs(now()).diff(dayjs(day), 'day') > DAYS_UNTIL_NEXT_OFFER);
}

/** Begins a new entry. A user who could have expenses recorded automatically is offered that first. */
export function useAddEntry() {
  const { isVisible, openSheet, closeSheet } = useBottomSheet();
  const { navigateByScreenTypes } = useShortcutNavigation();
  const { isCanUseAutoWrite, autoWriteOnOffSetting } = useAutoWrite();
  const { hasNoCar } = useLogCar();
  const openFirstStep = () => navigateByScreenTypes('ExpenditureLogSelectCategory', 'screen');
  return {
    add: async () => {
      const { NOTIFICATION, SMS } = autoWriteOnOffSetting;
      // Without a sign-in or a car nothing can be recorded: the first step asks for it.
      if (!hasNoCar && isCanUseAutoWrite && !NOTIFICATION && !SMS && !(await isDismissed())) openSheet();
      else await openFirstStep();
    },
    suggestion: {
      visible: isVisible,
      onClose: closeSheet,
      onPressCancel: async () => {
        await appStorage.setLocalStorageItem(DISMISSED_DATE_KEY, dayjs(now()).format('YYYY-MM-DD')).catch(() => {});
        Toast.info('manage', { text: '90일 이후에 다시 알려드릴게요', containerStyle: aboveStepButton });
        await openFirstStep();
      },
      onPressConfirm: () => push('DataConnectSetting'),
    },
  };
}
