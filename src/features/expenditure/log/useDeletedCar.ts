import { useIsFetching } from '@tanstack/react-query';
import { useEffect } from 'react';
import { isNotFound } from '@/api/envelopes';
import { myCarsQuery, reloadMyCars } from '@/api/queries/myCars';
import { Toast } from '@/design-system/Toast';

/**
 * For a log whose car the user has deleted on another phone: loads the cars again, with which the log goes on to the new
 * main car, and says why. Returns whether that is still under way.
 */
export function useDeletedCar(vehicleId: number | undefined, logError: unknown) {
  const isMissing = isNotFound(logError);
  const isReloading = useIsFetching({ queryKey: myCarsQuery.queryKey }) > 0;
  useEffect(() => {
    if (!isMissing) return;
    const reload = async () => {
      const cars = await reloadMyCars();
      if (cars.some((car) => car.vehicleId === vehicleId)) return;
      Toast.info('manage', {
        text: cars.length > 0 ? '대표 차량이 삭제되어\n다른 차량의 기록을 보여드려요' : '대표 차량이 삭제되었어요',
      });
    };
    reload().catch(() => {});
  }, [isMissing, vehicleId]);
  return isMissing && isReloading;
}
