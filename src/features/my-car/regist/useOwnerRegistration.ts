import { useRef, useState } from 'react';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { createSessionCheck } from '@/core/session';
import { useScreenStatus } from '@/core/useScreenStatus';
import { DEFAULT_NETWORK_ERROR_PARAM, GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { Toast } from '@/design-system/Toast';
import { isRegistrationUnclear } from '../cars/carWrites';
import { useCarWrites } from '../cars/useCarWrites';
import { useFetchCarInfo } from '../cars/useFetchCarInfo';
import { useMyCar } from '../cars/useMyCar';
import type { MyCarRoutes } from '../routes';
import { showAlreadyRegistered, showRefusal } from './refusals';
import { useCarRegistNavigation } from './useCarRegistNavigation';

/** Looks a car up by its plate and its owner, and registers it. */
export function useOwnerRegistration({ plateNumber, additionalProcess }: MyCarRoutes['CarRegistOwnerInput']) {
  const { sendEvent } = useAnalytics();
  const { myCarList } = useMyCar();
  const { registMyCarInfo } = useCarWrites();
  const { navigateByAdditionalProcess } = useCarRegistNavigation();
  const { isStillOnTop } = useScreenStatus();
  const [owner, setOwner] = useState('');
  const latestOwner = useRef(owner);
  const [isMismatch, setMismatch] = useState(false);
  // As typed: a chosen suggestion is spelt like the registry's list. Keyboards end a name with a space.
  const ownerName = owner.trim();
  const [isRegistering, setRegistering] = useState(false);
  const { isLoading, getCarInfo } = useFetchCarInfo({ owner: ownerName, carNumber: plateNumber });

  const changeOwner = (text: string) => {
    latestOwner.current = text;
    setOwner(text);
    setMismatch(false);
  };

  async function lookUpAndRegister() {
    const carInfo = await getCarInfo();
    // A user who has gone back no longer wants the car, and a name that was typed meanwhile needs its own look-up.
    if (!isStillOnTop() || latestOwner.current !== owner) return;
    if (!carInfo?.param) return setMismatch(true);
    setRegistering(true);
    await registMyCarInfo(carInfo.param, {
      onSuccess: ({ data }) => navigateByAdditionalProcess(data, additionalProcess),
      onLateSuccess: () => Toast.info('manage', { text: '차량을 등록했어요' }),
      onError: (error) => showRefusal(error, plateNumber),
    });
  }

  const lookUp = async () => {
    sendEvent('MY_CAR_LOOK_UP_CAR_INFO_CLICK');
    const isListed = myCarList?.some((car) => car.owner === ownerName && car.vehicleNumber === plateNumber);
    // After a lost answer the listed car may come from this screen's own first try: another try finds it and goes on.
    if (isListed && !isRegistrationUnclear(plateNumber)) return showAlreadyRegistered();
    const isSameSession = createSessionCheck();
    try {
      await lookUpAndRegister();
    } catch {
      if (isSameSession() && isStillOnTop()) GlobalBaseModal.open(DEFAULT_NETWORK_ERROR_PARAM);
    } finally {
      setRegistering(false);
    }
  };

  return {
    owner,
    changeOwner,
    isComplete: ownerName.length >= 2,
    isMismatch,
    /** The car is being looked up or registered. */
    isWaiting: isLoading || isRegistering,
    lookUp,
  };
}
