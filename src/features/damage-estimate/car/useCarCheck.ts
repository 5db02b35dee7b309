import { useState } from 'react';
import type { VehicleBrand } from '@/api/rest/vehicle.types';
import { useWrite } from '@/api/useWrite';
import { PROCEEDING_INSPECT_ID, state } from '@/core/atoms';
import { push } from '@/core/navigation';
import { checkedCar } from '../inspectionWrites';

const HINT = { type: 'info', text: '법인/리스차량은 (주), 주식회사까지 모두 입력해주세요' };

/** The car is not in the data that the estimates are made from. */
const UNKNOWN_CAR = 'noQapterData';

/** The car that an estimate is to be made for; a new one begins with each try. */
export function useCarCheck() {
  const { write, isWriting } = useWrite(checkedCar);
  const [brand, setBrand] = useState<VehicleBrand>();
  const [plateNumber, setPlateNumber] = useState('');
  const [ownerName, setOwnerName] = useState('');
  const [message, setMessage] = useState(HINT);
  return {
    brand,
    setBrand,
    plateNumber,
    setPlateNumber,
    ownerName,
    setOwnerName,
    message,
    isChecking: isWriting,
    isComplete: !!brand && !!plateNumber && !!ownerName,
    check: () =>
      brand &&
      write(
        { brand, plateNumber, ownerName },
        {
          onSuccess: ({ isError, message: reason, inspectionId }) => {
            if (!isError) {
              state.set(PROCEEDING_INSPECT_ID, inspectionId);
              return push('VehicleInspectSelectParts');
            }
            const text = reason === UNKNOWN_CAR ? '검진이 불가능한 차량입니다' : '차량정보를 확인해 주세요';
            return setMessage({ type: 'error', text });
          },
        },
      ),
  };
}
