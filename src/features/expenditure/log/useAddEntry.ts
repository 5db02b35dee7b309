import { appStorage } from '@/core/appStorage';
import { now } from '@/core/clock';
import { dayjs } from '@/core/date';
import { push } from '@/core/navigation';
import { Toast } from '@/design-system/Toast';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { useShortcutNavigation } from '@/gates/shortcuts/useShortcutNavigation';
import { useAutoWrite } from '../auto-entry/useAutoWrite';
import { useLogCar } from '../useLogCar';

const DISMISSED = 'expenditureLogAutoWriteBottomSheetShutdownDate';
const DAYS_OF_REST = 90;

/** The day on which somebody said "later", if that still counts. */
async function isDismissed() {
  const day = await appStorage.getLocalStorageItem<string>(DISMISSED).catch(() => null);
  return day !== null && !(dayjs(now()).diff(dayjs(day), 'day') > DAYS_OF_REST);
}

/** Begins a new entry. Who could have entries write themselves is told of it first, now and then. */
export function useAddEntry() {
  const { isVisible, openSheet, closeSheet } = useBottomSheet();
  const { navigateByScreenTypes } = useShortcutNavigation();
  const { isCanUseAutoWrite, autoWriteOnOffSetting } = useAutoWrite();
  const { hasNone } = useLogCar();
  const write = () => navigateByScreenTypes('ExpenditureLogSelectCategory', 'screen');
  return {
    add: async () => {
      const { NOTIFICATION, SMS } = autoWriteOnOffSetting;
      // Without a car there is nothing to record yet: the first step asks for what is missing.
      if (!hasNone && isCanUseAutoWrite && !NOTIFICATION && !SMS && !(await isDismissed())) openSheet();
      else await write();
    },
    suggestion: {
      visible: isVisible,
      onClose: closeSheet,
      onPressCancel: async () => {
        await appStorage.setLocalStorageItem(DISMISSED, dayjs(now()).format('YYYY-MM-DD')).catch(() => {});
        Toast.info('manage', { text: '90일 이후에 다시 알려드릴게요' });
        await write();
      },
      onPressConfirm: () => push('DataConnectSetting'),
    },
  };
}
