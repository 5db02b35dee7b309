import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { kavrinApi } from '@/api/kavrinApi';
import { mainCarOf, myCarsQuery } from '@/api/queries/myCars';
import { queryKeyRegistry } from '@/api/queryKeys';
import type { InsuranceCompany, MyCar } from '@/api/rest/driver.types';
import { useUser } from '@/core/atoms';
import { useCarWrites } from './useCarWrites';
import { useInsuranceCompanyInfo } from './useInsuranceCompanyInfo';

/** A car's insurance with what is known about its insurer. */
function insuranceOf(car?: MyCar, insurers?: InsuranceCompany[]) {
  const { insuranceCompanyId, insuranceJoinDate } = car ?? {};
  const insurer = insurers?.find((one) => one.insuranceCompanyId === insuranceCompanyId);
  if (!insurer || !insuranceJoinDate) return undefined;
  return {
    insuranceCompanyId: insurer.insuranceCompanyId,
    insuranceJoinDate,
    insuranceCompanyName: insurer.name,
    insuranceCompanyPhone: insurer.callNo,
    insuranceCompanyCallNo: insurer.callNo,
    /** Path below `KAVRIN_ASSETS_URL`. */
    insuranceCompanyLogo: insurer.logoCopy,
  };
}

/** What a car is to be insured with after its present policy; null for nothing. */
export const renewalQuery = (vehicleId = 0) => ({
  queryKey: [queryKeyRegistry.RENEW_INSURANCE_INFO, vehicleId],
  queryFn: async () => {
    const { payload } = await kavrinApi.driver.getReNewInsurance(vehicleId);
    return payload?.expecetedDate ? payload : null;
  },
  enabled: vehicleId !== 0,
});

/** What a car is insured with, and what with after that. */
export function useCarInsurance(car?: MyCar) {
  const { insuranceCompanyList } = useInsuranceCompanyInfo();
  const { data: renewal } = useQuery(renewalQuery(car?.vehicleId));
  const myInsuranceInfo = useMemo(() => insuranceOf(car, insuranceCompanyList), [car, insuranceCompanyList]);
  return { myInsuranceInfo, reNewInsuranceInfo: renewal ?? undefined };
}

/** Milliseconds. The start loads the cars right before the tabs ask for them. */
const JUST_LOADED = 2000;

/**
 * The signed-in person's cars and everything that changes them. All who call it share one list. It is fetched when
 * somebody starts to need it, at sign-in, after each write, and on request.
 */
export function useMyCar() {
  const { isSignedIn } = useUser();
  const {
    data: myCarList,
    refetch: getMyCarList,
    isLoadingError,
  } = useQuery({
    ...myCarsQuery,
    enabled: isSignedIn,
    staleTime: JUST_LOADED,
  });
  const mainCar = isSignedIn ? mainCarOf(myCarList) : undefined;
  return {
    /** Absent until the first reply; after a failed fetch the last one stays. */
    myCarList,
    mainCar,
    /** Known for sure: an owner whose cars are on their way, or cannot be had, is not asked to begin. */
    hasNoCar: !isSignedIn || myCarList?.length === 0,
    ...useCarInsurance(mainCar),
    getMyCarList,
    /** Given when there is no list because it could not be had: asks for it again. */
    retryMyCarList: isLoadingError ? getMyCarList : undefined,
    ...useCarWrites(),
  };
}
