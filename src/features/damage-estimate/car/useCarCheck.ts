import { useRef, useState } from 'react';
import type { VehicleBrand } from '@/api/rest/vehicle.types';
import { useWrite } from '@/api/useWrite';
import { PROCEEDING_INSPECT_ID, state } from '@/core/atoms';
import { push } from '@/core/navigation';
import { DEFAULT_NETWORK_ERROR_PARAM, GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { checkCar } from '../inspectionWrites';

const HINT = { type: 'info', text: '법인/리스차량은 (주), 주식회사까지 모두 입력해주세요' };

/** The server's message for a car that estimates cannot be made for. */
const UNKNOWN_CAR = 'noQapterData';

/** The form for the car that an estimate is made for, and its check by the server. */
export function useCarCheck() {
  const { write } = useWrite(checkCar);
  const [brand, setBrand] = useState<VehicleBrand>();
  const [plateNumber, setPlateNumber] = useState('');
  const [ownerName, setOwnerName] = useState('');
  const [message, setMessage] = useState(HINT);
  const [isChecking, setChecking] = useState(false);
  /** The car whose check the user waits for, as JSON. Answers about other cars are ignored. */
  const awaited = useRef<string>(undefined);

  const stop = () => {
    awaited.current = undefined;
    setChecking(false);
  };
  const check = () => {
    if (!brand) return;
    const car = { brand, plateNumber, ownerName };
    const text = JSON.stringify(car);
    const ifAwaited = (answer: () => void) => {
      if (awaited.current !== text) return;
      stop();
      answer();
    };
    awaited.current = text;
    setChecking(true);
    void write(car, {
      onSuccess: ({ isError, message: reason, inspectionId }) =>
        ifAwaited(() => {
          if (isError) {
            const error = reason === UNKNOWN_CAR ? '검진이 불가능한 차량입니다' : '차량정보를 확인해 주세요';
            return setMessage({ type: 'error', text: error });
          }
          state.set(PROCEEDING_INSPECT_ID, inspectionId);
          return push('VehicleInspectSelectParts');
        }),
      onError: () => ifAwaited(() => GlobalBaseModal.open(DEFAULT_NETWORK_ERROR_PARAM)),
    });
  };
  return {
    brand,
    setBrand,
    plateNumber,
    setPlateNumber,
    ownerName,
    setOwnerName,
    message,
    isComplete: !!brand && !!plateNumber && !!ownerName,
    isChecking,
    check,
    /** Ends the wait and leaves the form as it is. */
    stop,
  };
}
