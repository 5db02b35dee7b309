import { useState } from 'react';
import { errorReply } from '@/api/envelopes';
import { kavrinApi } from '@/api/kavrinApi';
import { queryClient } from '@/api/queryClient';
import { queryKeyRegistry } from '@/api/queryKeys';
import type { CarRegistParam } from '@/api/rest/driver.types';
import type { OwnerAndPlate } from '@/api/rest/vehicle.types';
import { carDataToRegistParam } from './ownerLookup';

const { vehicle } = kavrinApi;

/** 1 with what a registration takes, 0 when the registry knows no such pair. */
type CarInfo = { resCode: 0; param?: undefined } | { resCode: 1; param: CarRegistParam };

/** A refusal is an answer: no such car. Without one, or from a server in trouble, nothing is known. */
function asAnswer(error: unknown) {
  const reply = errorReply(error);
  if (!reply || reply.status >= 500) throw error;
  return undefined;
}

/** A logo is worth no registration. */
const logoOf = (makerno: string | number) =>
  vehicle.getCarBrand(Number(makerno)).then(
    ({ data }) => data.logoImage ?? '',
    () => '',
  );

const keyOf = ({ owner, carNumber }: OwnerAndPlate) => [queryKeyRegistry.RESEARCH_CAR_BY_OWNER, owner, carNumber];

async function lookUp(asked: OwnerAndPlate): Promise<CarInfo | undefined> {
  const reply = await queryClient
    .fetchQuery({
      queryKey: keyOf(asked),
      queryFn: () => vehicle.getCarInfoByOwner(asked),
      gcTime: Number.POSITIVE_INFINITY,
    })
    .catch(asAnswer);
  const { rst_code, cardata } = reply?.data ?? {};
  if (!cardata) return { resCode: 0 };
  if (rst_code !== 1) return undefined;
  const param = carDataToRegistParam(cardata, asked.owner, asked.carNumber, await logoOf(cardata.makerno));
  return { resCode: 1, param };
}

/** Looks a car up in the vehicle registry. `getCarInfo` rejects when the registry could not be asked. */
export function useFetchCarInfo(asked: OwnerAndPlate) {
  /** Only while a pair is looked up that had no reply before. */
  const [isLoading, setLoading] = useState(false);
  const getCarInfo = async () => {
    setLoading(!queryClient.getQueryData(keyOf(asked)));
    try {
      return await lookUp(asked);
    } finally {
      setLoading(false);
    }
  };
  return { isLoading, getCarInfo };
}
