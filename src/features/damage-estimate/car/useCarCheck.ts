import { useRef, useState } from 'react';
import type { VehicleBrand } from '@/api/rest/vehicle.types';
import { runWrite } from '@/api/write';
import { PROCEEDING_INSPECT_ID, state } from '@/core/atoms';
import { push } from '@/core/navigation';
import { createSessionCheck } from '@/core/session';
import { useScreenStatus } from '@/core/useScreenStatus';
import { DEFAULT_NETWORK_ERROR_PARAM, GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { checkCar } from '../inspectionWrites';

const HINT = { type: 'info', text: '법인/리스차량은 (주), 주식회사까지 모두 입력해주세요' };

/** The server's message for a car for which it cannot make estimates. */
const UNSUPPORTED_CAR = 'noQapterData';

/** The form for the damaged car, and the server's check of that car. */
export function useCarCheck() {
  const { whenOnTop } = useScreenStatus();
  const [brand, setBrand] = useState<VehicleBrand>();
  const [plateNumber, setPlateNumber] = useState('');
  const [ownerName, setOwnerName] = useState('');
  const [message, setMessage] = useState(HINT);
  const [isChecking, setIsChecking] = useState(false);
  /** The car for whose check the user is waiting, as JSON. Answers about other cars are ignored. */
  const awaitedCar = useRef<string>(undefined);

  const endWait = () => {
    awaitedCar.current = undefined;
    setIsChecking(false);
  };
  /** Not by `useWrite`: it would report a failure also to a user who has stopped the check and left the form. */
  const check = async () => {
    if (!brand) return;
    const car = { brand, plateNumber, ownerName: ownerName.trim() };
    const carText = JSON.stringify(car);
    awaitedCar.current = carText;
    setIsChecking(true);
    const isSameSession = createSessionCheck();
    const answer = await runWrite(checkCar, car).catch(() => undefined);
    if (!(await whenOnTop()) || !isSameSession() || awaitedCar.current !== carText) return;
    endWait();
    if (!answer) return GlobalBaseModal.open(DEFAULT_NETWORK_ERROR_PARAM);
    if (answer.isError) {
      const error = answer.message === UNSUPPORTED_CAR ? '검진이 불가능한 차량입니다' : '차량정보를 확인해 주세요';
      return setMessage({ type: 'error', text: error });
    }
    state.set(PROCEEDING_INSPECT_ID, answer.inspectionId);
    push('VehicleInspectSelectParts');
  };
  return {
    brand,
    setBrand,
    plateNumber,
    // Plates have a space before the last four digits, and people type it.
    setPlateNumber: (text: string) => setPlateNumber(text.replace(/\s/g, '')),
    ownerName,
    setOwnerName,
    message,
    isComplete: !!brand && !!plateNumber && !!ownerName.trim(),
    isChecking,
    check: () => void check(),
    /** Ends the wait and leaves the form as it is. */
    cancelCheck: endWait,
  };
}
