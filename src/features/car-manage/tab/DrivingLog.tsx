import type { StyleProp, ViewStyle } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { useUser } from '@/core/atoms';
import { push } from '@/core/navigation';
import { useMyCar } from '@/features/my-car/public';
import { withMainCar } from '@/gates/withMainCar';
import { useDrivingLog } from '../driving-log/queries';
import { useSignIn } from '../useSignIn';
import { DrivingLogSection } from './DrivingLogSection';

/** The main car's newest reading, the way to its log and to the next reading. */
export function DrivingLog({ style }: { style?: StyleProp<ViewStyle> }) {
  const { isSignedIn } = useUser();
  const { mainCar, retryMyCarList } = useMyCar();
  const { openSignInSheet } = useSignIn();
  const { sendEvent } = useAnalytics();
  const vehicleId = isSignedIn ? mainCar?.vehicleId : undefined;
  const { data, isLoadingError, refetch } = useDrivingLog({ vehicleId });

  const gated = (open: (vehicleId: number) => void) => () => (isSignedIn ? withMainCar(open) : openSignInSheet());
  return (
    <DrivingLogSection
      style={style}
      mileage={data?.payload.content[0]?.cumulativeMileage}
      onRetry={isLoadingError ? refetch : retryMyCarList}
      onListPress={gated((id) => {
        push('DrivingLogList', { vehicleId: id });
        sendEvent('CLICK_CARMANAGE_MILEAGE_HISTORY');
      })}
      onEntryPress={gated((id) => {
        push('DrivingLogWrite', { isEditable: false, vehicleId: id });
        sendEvent('CLICK_CARMANAGE_MILEAGE_INPUT');
      })}
    />
  );
}
