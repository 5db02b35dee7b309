import { StackActions } from '@react-navigation/native';
import { closeScreens, navigator } from '@/core/navigation';
import { TOAST_BACKGROUND_GREY } from '@/design-system/KVToast';
import { Toast } from '@/design-system/Toast';
import type { InspectionCycles } from './inspectionApi';
import { useCreateInspection, useDeleteInspection, useInitializeInspection, useModifyInspection } from './writes';

/** All that is open about maintenance items gives way to the car's list: a link may have led past it to an item. */
function beginListAnew(vehicleId: number) {
  const routes = navigator.getRootState()?.routes ?? [];
  closeScreens(routes.length - 1 - routes.findIndex(({ name }) => name.startsWith('Inspection')));
  navigator.dispatch(StackActions.replace('InspectionList', { vehicleId }));
}

/** The editor's four writes, each of which leads back to the car's list, begun afresh. */
export function useInspectionWrites(vehicleId: number, inspectionId: number) {
  const { write: create } = useCreateInspection();
  const { write: modify } = useModifyInspection();
  const { write: initialize } = useInitializeInspection();
  const { write: remove } = useDeleteInspection();

  const finish = (text: string) => ({
    onSuccess: () => {
      beginListAnew(vehicleId);
      Toast.check('manage', {
        text,
        icon: 'icon-checked-filled-black-16',
        backgroundColor: TOAST_BACKGROUND_GREY,
      });
    },
  });
  const ofItem = { vehicleId, vehicleInspectionItemId: inspectionId };
  return {
    save: (item: InspectionCycles) =>
      inspectionId
        ? modify({ ...ofItem, ...item }, finish('정비 항목을 수정했어요'))
        : create({ vehicleId, ...item }, finish('새로운 정비 항목을 추가했어요')),
    initialize: () => initialize(ofItem, finish('정비 항목을 초기화했어요')),
    remove: () => remove({ vehicleId, inspectionItemId: inspectionId }, finish('정비 항목을 삭제했어요')),
  };
}
