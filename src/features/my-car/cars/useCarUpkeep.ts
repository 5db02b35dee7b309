import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { setUserCarPropertiesForAnalytics } from '@/api/analytics/userProperties';
import { mainCarOf, myCarsQuery } from '@/api/queries/myCars';
import { useProfile } from '@/api/queries/profile';
import { useWaiting } from '@/api/useWrite';
import { carryOut } from '@/api/write';
import { appStorage } from '@/core/appStorage';
import { mainCarChoice } from './carWrites';
import { useMyCar } from './useMyCar';

/** Key of the main car's id for the background task that enters expenses; absent without a car. */
const MAIN_CAR_KEY = 'mainCarVehicleId';

const nothing = () => {};

/**
 * Flags the first car as the main one where the server has flagged none. That is so after the main car was deleted,
 * also when the answer to the deletion was lost.
 */
function useFlaggedCar() {
  const { data: cars, isFetching, isError } = useQuery({ ...myCarsQuery, enabled: false });
  const isBeingChosen = useWaiting(mainCarChoice) !== undefined;
  const isUpToDate = !isFetching && !isError && !isBeingChosen;
  const { vehicleId, isMainCar } = mainCarOf(cars) ?? {};
  /** The car that was flagged last: a server that refuses it is not asked again and again. */
  const lastFlagged = useRef<number>(undefined);
  useEffect(() => {
    if (!isUpToDate || vehicleId === undefined) return;
    if (!isMainCar && lastFlagged.current !== vehicleId) carryOut(mainCarChoice, vehicleId).catch(nothing);
    lastFlagged.current = isMainCar ? undefined : vehicleId;
  }, [isUpToDate, vehicleId, isMainCar]);
}

/** Keeps up to date what depends on the cars. Runs once, in a component that is always mounted. */
export function useCarUpkeep() {
  const { myCarList, mainCar, getMyCarList } = useMyCar();
  const { profile } = useProfile();
  const mainCarId = mainCar?.vehicleId;
  const isKnown = myCarList !== undefined;
  const isConnected = !!mainCar?.vehicleConnected;
  useFlaggedCar();

  const lastProfile = useRef(profile);
  useEffect(() => {
    // The cars load with the first profile. Only a later one means that they may have changed.
    if (profile && lastProfile.current && profile !== lastProfile.current) void getMyCarList();
    lastProfile.current = profile;
  }, [profile, getMyCarList]);

  useEffect(() => {
    // Until the cars have loaded, the stored id stays. A sign-out removes it by itself.
    if (!isKnown) return;
    const kept = mainCarId
      ? appStorage.setLocalStorageItem(MAIN_CAR_KEY, String(mainCarId))
      : appStorage.removeLocalStorageItem(MAIN_CAR_KEY);
    kept.catch(nothing);
  }, [isKnown, mainCarId]);

  const registedCarCount = myCarList?.length;
  useEffect(() => {
    if (!profile || registedCarCount === undefined) return;
    void setUserCarPropertiesForAnalytics({ registedCarCount, isConnected });
  }, [profile, registedCarCount, isConnected]);
}
