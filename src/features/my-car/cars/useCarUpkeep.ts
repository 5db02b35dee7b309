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

/** Read by the background task of the automatic expenditure entry; absent while there is no car to write for. */
const MAIN_CAR_KEY = 'mainCarVehicleId';

const nothing = () => {};

/**
 * Tells the server which car counts as the main one where none is flagged: it flags no other when the main one is deleted,
 * and the app may not hear of the deletion.
 */
function useFlaggedCar() {
  const { data: cars, isFetching, isError } = useQuery({ ...myCarsQuery, enabled: false });
  const isBeingChosen = useWaiting(mainCarChoice) !== undefined;
  const isUpToDate = !isFetching && !isError && !isBeingChosen;
  const { vehicleId, isMainCar } = mainCarOf(cars) ?? {};
  /** Told once: a server that refuses it is not asked again and again. */
  const told = useRef<number>(undefined);
  useEffect(() => {
    if (!isUpToDate || vehicleId === undefined) return;
    if (!isMainCar && told.current !== vehicleId) carryOut(mainCarChoice, vehicleId).catch(nothing);
    told.current = isMainCar ? undefined : vehicleId;
  }, [isUpToDate, vehicleId, isMainCar]);
}

/** What follows the cars wherever they change. Runs once, in a component that always stands. */
export function useCarUpkeep() {
  const { myCarList, mainCar, getMyCarList } = useMyCar();
  const { profile } = useProfile();
  const mainCarId = mainCar?.vehicleId;
  const isKnown = myCarList !== undefined;
  const isConnected = !!mainCar?.vehicleConnected;
  useFlaggedCar();

  const lastProfile = useRef(profile);
  useEffect(() => {
    // The first profile comes with the cars: only another one tells of changes.
    if (profile && lastProfile.current && profile !== lastProfile.current) void getMyCarList();
    lastProfile.current = profile;
  }, [profile, getMyCarList]);

  useEffect(() => {
    // The end of the session removes the id too.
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
