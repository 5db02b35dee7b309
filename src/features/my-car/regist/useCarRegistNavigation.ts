import type { MyCar } from '@/api/rest/driver.types';
import { CONNECTED_CAR_LIST } from '@/core/constants/connectedCars';
import { push } from '@/core/navigation';
import { Toast } from '@/design-system/Toast';
import { useCustomRouteNavigation } from '@/gates/useCustomRouteNavigation';
import type { AdditionalProcess } from '../routes';

/** Opens the screen that follows a finished registration. */
export function useCarRegistNavigation() {
  const { customizeRoutesWithReset } = useCustomRouteNavigation();
  const navigateByAdditionalProcess = (selectedCar: MyCar, additionalProcess?: AdditionalProcess) => {
    if (!additionalProcess) return push('CarRegistComplete', { registedCar: selectedCar });
    // The user came to link the car with its maker. The last screen is on top: going back from it leads to the link, then
    // to the page about the service. A car whose maker has no such service gets that page alone.
    const canBeLinked = String(selectedCar.makerId) in CONNECTED_CAR_LIST;
    customizeRoutesWithReset([
      { name: 'ConnectedEvent' },
      ...(canBeLinked
        ? ([
            { name: 'GNBMyCarConnected', params: { selectedCar } },
            { name: 'CarRegistComplete', params: { registedCar: selectedCar } },
          ] as const)
        : []),
    ]);
    if (!canBeLinked) {
      Toast.info('manage', { text: '차량을 등록했어요.\n현대, 기아, 제네시스만 연동돼요.' });
    }
  };
  return { navigateByAdditionalProcess };
}
