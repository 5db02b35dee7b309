import { StackActions } from '@react-navigation/native';
import { closeScreens, navigator, openRoutes } from '@/core/navigation';
import { TOAST_BACKGROUND_GREY } from '@/design-system/KVToast';
import { Toast } from '@/design-system/Toast';
import type { InspectionInput } from './inspectionApi';
import { useCreateInspection, useDeleteInspection, useInitializeInspection, useModifyInspection } from './writes';

/**
 * Closes all screens about maintenance items and opens the car's list, also when a link had opened an item without the
 * list.
 */
function reopenList(vehicleId: number) {
  const routes = openRoutes();
  const firstIndex = routes.findIndex(({ name }) => name.startsWith('Inspection'));
  closeScreens(routes.length - 1 - firstIndex);
  navigator.dispatch(StackActions.replace('InspectionList', { vehicleId }));
}

/** The editor's writes. Each one ends at a fresh list of the car's items. `inspectionId`: 0 for a new item. */
export function useInspectionWrites(vehicleId: number, inspectionId: number) {
  const createWrite = useCreateInspection();
  const modifyWrite = useModifyInspection();
  const initializeWrite = useInitializeInspection();
  const deleteWrite = useDeleteInspection();

  const returnToList = (text: string) => {
    reopenList(vehicleId);
    Toast.check('manage', {
      text,
      icon: 'icon-checked-filled-black-16',
      backgroundColor: TOAST_BACKGROUND_GREY,
    });
  };
  const itemKey = { vehicleId, inspectionId };
  return {
    isWriting: [createWrite, modifyWrite, initializeWrite, deleteWrite].some(({ isWriting }) => isWriting),
    save: (item: InspectionInput) =>
      inspectionId
        ? modifyWrite.write({ ...itemKey, ...item }, { onSuccess: () => returnToList('정비 항목을 수정했어요') })
        : createWrite.write({ vehicleId, ...item }, { onSuccess: () => returnToList('새로운 정비 항목을 추가했어요') }),
    initialize: () => initializeWrite.write(itemKey, { onSuccess: () => returnToList('정비 항목을 초기화했어요') }),
    remove: () => deleteWrite.write(itemKey, { onSuccess: () => returnToList('정비 항목을 삭제했어요') }),
  };
}
