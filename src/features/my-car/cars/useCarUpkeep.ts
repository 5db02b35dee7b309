import { useEffect, useRef } from 'react';
import { setUserCarPropertiesForAnalytics } from '@/api/analytics/userProperties';
import { useProfile } from '@/api/queries/profile';
import { appStorage } from '@/core/appStorage';
import { useMyCar } from './useMyCar';

/** Read by the background task of the automatic expenditure entry; absent while there is no car to write for. */
const MAIN_CAR_KEY = 'mainCarVehicleId';

const nothing = () => {};

/** What follows the cars wherever they change. Runs once, in a component that always stands. */
export function useCarUpkeep() {
  const { myCarList, mainCar, getMyCarList } = useMyCar();
  const { profile } = useProfile();
  const mainCarId = mainCar?.vehicleId;
  const isKnown = myCarList !== undefined;
  const isConnected = !!mainCar?.vehicleConnected;

  const lastProfile = useRef(profile);
  useEffect(() => {
    // The first one comes with the cars: only another one tells of changes.
    if (profile && lastProfile.current && profile !== lastProfile.current) void getMyCarList();
    lastProfile.current = profile;
  }, [profile, getMyCarList]);

  useEffect(() => {
    // At sign-out the session removes it. Before the first reply nothing is known.
    if (!isKnown) return;
    const kept = mainCarId
      ? appStorage.setLocalStorageItem(MAIN_CAR_KEY, String(mainCarId))
      : appStorage.removeLocalStorageItem(MAIN_CAR_KEY);
    kept.catch(nothing);
  }, [isKnown, mainCarId]);

  const registedCarCount = myCarList?.length ?? 0;
  useEffect(() => {
    if (profile) void setUserCarPropertiesForAnalytics({ registedCarCount, isConnected });
  }, [profile, registedCarCount, isConnected]);
}
