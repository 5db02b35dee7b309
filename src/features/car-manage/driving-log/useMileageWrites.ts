import { useAnalytics } from '@/api/analytics/useAnalytics';
import { useFlarelane } from '@/api/marketingPush';
import { goBack, returnTo } from '@/core/navigation';
import { TOAST_BACKGROUND_GREY } from '@/design-system/KVToast';
import { Toast } from '@/design-system/Toast';
import type { Reading, RecordKey } from './drivingLogApi';
import { useCreateDrivingLog, useDeleteDrivingLog, useModifyDrivingLog } from './writes';

/** A failed write tells itself, and what was entered stays on the screen. */
const stay = () => {};

/** The three writes of the entry screen: one at a time, and each leads on to the car's log. */
export function useMileageWrites({ vehicleId, drivingLogId }: RecordKey, isShown: () => boolean) {
  const { sendEvent } = useAnalytics();
  const flarelane = useFlarelane();
  const create = useCreateDrivingLog();
  const modify = useModifyDrivingLog();
  const remove = useDeleteDrivingLog();
  const isWriting = create.isPending || modify.isPending || remove.isPending;

  const leave = (text: string, showInspectionGuide = false) => {
    Toast.info('manage', {
      text,
      icon: 'icon-checked-filled-black-16',
      backgroundColor: TOAST_BACKGROUND_GREY,
    });
    // Whoever has gone elsewhere meanwhile stays there.
    if (isShown()) {
      goBack();
      returnTo('DrivingLogList', { showInspectionGuide, vehicleId });
    }
    void flarelane?.updateUserData();
  };

  return {
    isWriting,
    record: (reading: Omit<Reading, 'vehicleId'>) => {
      if (isWriting) return undefined;
      const written = create.mutateAsync({ vehicleId, ...reading });
      sendEvent('CLICK_MILEAGE_INPUT_COMPLETE');
      return written.then(({ payload }) => leave('주행거리를 기록했어요', payload.isInspectionLogGuide), stay);
    },
    change: (reading: Omit<Reading, 'vehicleId'>) => {
      if (isWriting) return undefined;
      const written = modify.mutateAsync({ vehicleId, drivingLogId, ...reading });
      return written.then(() => leave('주행 기록을 수정했어요'), stay);
    },
    remove: () => {
      if (isWriting) return undefined;
      return remove.mutateAsync({ vehicleId, drivingLogId }).then(() => leave('주행 기록을 삭제했어요'), stay);
    },
  };
}
