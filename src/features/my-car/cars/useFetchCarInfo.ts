import { useState } from 'react';
import { errorReply, isTemporary } from '@/api/envelopes';
import { kavrinApi } from '@/api/kavrinApi';
import { queryClient } from '@/api/queryClient';
import { queryKeyRegistry } from '@/api/queryKeys';
import type { CarRegistParam } from '@/api/rest/driver.types';
import type { OwnerAndPlate } from '@/api/rest/vehicle.types';
import { carDataToRegistParam } from './ownerLookup';

const { vehicle } = kavrinApi;

/** `resCode` 1: a car that can be registered with `param`; 0: the registry knows no such owner and plate. */
type CarInfo = { resCode: 0; param?: undefined } | { resCode: 1; param: CarRegistParam };

/**
 * For `catch`: a refusal (4xx) means that the registry has no such car. Any other error is thrown on, also an expired
 * session (401): then the registry has not been asked.
 */
function refusalAsNotFound(error: unknown) {
  const reply = errorReply(error);
  if (!reply || isTemporary(reply.status) || reply.status === 401) throw error;
  return undefined;
}

/** The car's brand. If it cannot be loaded, or the registry names none, the car is registered without its logo. */
const brandOf = (makerno?: string | number | null) =>
  makerno
    ? vehicle.getCarBrand(Number(makerno)).then(
        ({ data }) => data,
        () => undefined,
      )
    : undefined;

const keyOf = ({ owner, carNumber }: OwnerAndPlate) => [queryKeyRegistry.RESEARCH_CAR_BY_OWNER, owner, carNumber];

/** Undefined when the reply has a car but its code is not 1 ("found"). */
async function lookUp(ownerAndPlate: OwnerAndPlate): Promise<CarInfo | undefined> {
  const reply = await queryClient
    .fetchQuery({
      queryKey: keyOf(ownerAndPlate),
      queryFn: () => vehicle.getCarInfoByOwner(ownerAndPlate),
      // Each call asks the registry again. The old reply is kept only for `isLoading`.
      gcTime: Number.POSITIVE_INFINITY,
    })
    .catch(refusalAsNotFound);
  const { rst_code, cardata } = reply?.data ?? {};
  if (!cardata) return { resCode: 0 };
  if (rst_code !== 1) return undefined;
  // An empty record is no car that anybody could recognise.
  if (!cardata.makerno && !cardata.makername && !cardata.modelname) return { resCode: 0 };
  const param = carDataToRegistParam(
    cardata,
    ownerAndPlate.owner,
    ownerAndPlate.carNumber,
    await brandOf(cardata.makerno),
  );
  return { resCode: 1, param };
}

/** Looks a car up in the vehicle registry. `getCarInfo` rejects when the registry could not be asked. */
export function useFetchCarInfo(ownerAndPlate: OwnerAndPlate) {
  /** True while an owner and a plate are looked up for the first time. */
  const [isLoading, setLoading] = useState(false);
  const getCarInfo = async () => {
    setLoading(!queryClient.getQueryData(keyOf(ownerAndPlate)));
    try {
      return await lookUp(ownerAndPlate);
    } finally {
      setLoading(false);
    }
  };
  return { isLoading, getCarInfo };
}
