import { StackActions } from '@react-navigation/native';
import { closeScreens, navigator } from '@/core/navigation';
import { TOAST_BACKGROUND_GREY } from '@/design-system/KVToast';
import { Toast } from '@/design-system/Toast';
import type { InspectionCycles } from './inspectionApi';
import { useCreateInspection, useDeleteInspection, useInitializeInspection, useModifyInspection } from './writes';

/**
 * Closes all screens about maintenance items and opens the car's list, also when a link had opened an item without the
 * list.
 */
function reopenList(vehicleId: number) {
  const routes = navigator.getRootState()?.routes ?? [];
  closeScreens(routes.length - 1 - routes.findIndex(({ name }) => name.startsWith('Inspection')));
  navigator.dispatch(StackActions.replace('InspectionList', { vehicleId }));
}

/** The editor's writes. Each one ends at a fresh list of the car's items. */
export function useInspectionWrites(vehicleId: number, inspectionId: number) {
  const creating = useCreateInspection();
  const changing = useModifyInspection();
  const initializing = useInitializeInspection();
  const deleting = useDeleteInspection();

  const finish = (text: string) => ({
    onSuccess: () => {
      reopenList(vehicleId);
      Toast.check('manage', {
        text,
        icon: 'icon-checked-filled-black-16',
        backgroundColor: TOAST_BACKGROUND_GREY,
      });
    },
  });
  const ofItem = { vehicleId, vehicleInspectionItemId: inspectionId };
  return {
    isWriting: [creating, changing, initializing, deleting].some(({ isWriting }) => isWriting),
    save: (item: InspectionCycles) =>
      inspectionId
        ? changing.write({ ...ofItem, ...item }, finish('정비 항목을 수정했어요'))
        : creating.write({ vehicleId, ...item }, finish('새로운 정비 항목을 추가했어요')),
    initialize: () => initializing.write(ofItem, finish('정비 항목을 초기화했어요')),
    remove: () => deleting.write({ vehicleId, inspectionItemId: inspectionId }, finish('정비 항목을 삭제했어요')),
  };
}
