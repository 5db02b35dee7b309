import type { StyleProp, ViewStyle } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { push } from '@/core/navigation';
import { useMyCar } from '@/features/my-car/public';
import { useDrivingLog } from '../driving-log/queries';
import { DrivingLogSection } from './DrivingLogSection';
import { retryOf } from './retryOf';
import { useRequireMainCar } from './useRequireMainCar';

/** The main car's newest odometer reading, with the ways to its driving log and to a new reading. */
export function DrivingLog({ style }: { style?: StyleProp<ViewStyle> }) {
  const { hasNoCar, mainCar, retryMyCarList } = useMyCar();
  const requireMainCar = useRequireMainCar();
  const { sendEvent } = useAnalytics();
  const log = useDrivingLog({ vehicleId: mainCar?.vehicleId });

  return (
    <DrivingLogSection
      style={style}
      mileage={log.data?.payload.content[0]?.cumulativeMileage}
      isLoading={!hasNoCar && !log.data}
      onRetry={retryOf(log) ?? retryMyCarList}
      onListPress={requireMainCar((id) => {
        push('DrivingLogList', { vehicleId: id });
        sendEvent('CLICK_CARMANAGE_MILEAGE_HISTORY');
      })}
      onEntryPress={requireMainCar((id) => {
        push('DrivingLogWrite', { isEditable: false, vehicleId: id });
        sendEvent('CLICK_CARMANAGE_MILEAGE_INPUT');
      })}
    />
  );
}
