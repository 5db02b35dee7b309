import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { mainCarOf, myCarsQuery } from '@/api/queries/myCars';
import type { InsuranceCompany, MyCar } from '@/api/rest/driver.types';
import { useUser } from '@/core/atoms';
import { useInsuranceCompanyInfo } from './useInsuranceCompanyInfo';

/** A car's policy and its insurer; undefined without either. */
function insuranceOf(car?: MyCar, insurers?: InsuranceCompany[]) {
  const { insuranceCompanyId, insuranceJoinDate } = car ?? {};
  const insurer = insurers?.find((company) => company.insuranceCompanyId === insuranceCompanyId);
  if (!insurer || !insuranceJoinDate) return undefined;
  return {
    insuranceCompanyId: insurer.insuranceCompanyId,
    insuranceJoinDate,
    insuranceCompanyName: insurer.name,
    // An insurer has only one number.
    insuranceCompanyPhone: insurer.callNo,
    insuranceCompanyCallNo: insurer.callNo,
    /** For `pictureUrl`. */
    insuranceCompanyLogo: insurer.logoCopy,
  };
}

/** A car's present policy and its insurer. */
export function useCarInsurance(car?: MyCar) {
  const { insuranceCompanyList } = useInsuranceCompanyInfo();
  return useMemo(() => insuranceOf(car, insuranceCompanyList), [car, insuranceCompanyList]);
}

/** Milliseconds for which the cars count as fresh: the start loads them, and takes so long at most to reach the tabs. */
const STALE_TIME = 10_000;

/**
 * The signed-in user's cars. All callers share one list, which loads with the first of them, at sign-in, after each
 * write and on request. `useCarWrites` has what changes cars.
 */
export function useMyCar() {
  const { isSignedIn } = useUser();
  const {
    data: myCarList,
    refetch: getMyCarList,
    isLoadingError: isMyCarListError,
  } = useQuery({
    ...myCarsQuery,
    enabled: isSignedIn,
    staleTime: STALE_TIME,
  });
  const mainCar = isSignedIn ? mainCarOf(myCarList) : undefined;
  return {
    /** Absent until the first reply. A failed refresh keeps the last list. */
    myCarList,
    mainCar,
    /** False while the cars load and after a failure, so that a car owner is never asked to register a first car. */
    hasNoCar: !isSignedIn || myCarList?.length === 0,
    myInsuranceInfo: useCarInsurance(mainCar),
    getMyCarList,
    /** The list could not be loaded. */
    isMyCarListError,
    /** Given when the list could not be loaded: loads it again. */
    retryMyCarList: isMyCarListError ? getMyCarList : undefined,
  };
}
