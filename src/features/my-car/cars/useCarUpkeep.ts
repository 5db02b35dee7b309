import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { setUserCarPropertiesForAnalytics } from '@/api/analytics/userProperties';
import { mainCarOf, myCarsQuery, reloadMyCars } from '@/api/queries/myCars';
import { useProfile } from '@/api/queries/profile';
import { usePendingInput } from '@/api/useWrite';
import { runWrite } from '@/api/write';
import { appStorage } from '@/core/appStorage';
import { lifecycle } from '@/platform/lifecycle';
import { mainCarChoice } from './carWrites';
import { useMyCar } from './useMyCar';

/** Storage key of the main car's id, for the background task that enters expenses. Removed when there is no car. */
const MAIN_CAR_KEY = 'mainCarVehicleId';

const ignoreError = () => {};

/**
 * Flags the first car as the main one if the server has flagged none. That happens when the user has deleted the main
 * car, also when the answer to the deletion was lost.
 */
function useEnsureMainCar() {
  const { data: cars, isFetching, isError } = useQuery({ ...myCarsQuery, enabled: false });
  const isBeingChosen = usePendingInput(mainCarChoice) !== undefined;
  const isUpToDate = !isFetching && !isError && !isBeingChosen;
  const { vehicleId, isMainCar } = mainCarOf(cars) ?? {};
  /**
   * The car whose flag was sent last and is not in the list yet. If the server refuses it, the same car is sent again only
   * when the user returns to the app.
   */
  const lastFlaggedId = useRef<number>(undefined);
  useEffect(() => {
    if (!isUpToDate || vehicleId === undefined) return;
    if (!isMainCar && lastFlaggedId.current !== vehicleId) runWrite(mainCarChoice, vehicleId).catch(ignoreError);
    lastFlaggedId.current = isMainCar ? undefined : vehicleId;
  }, [isUpToDate, vehicleId, isMainCar]);
  useEffect(
    () =>
      lifecycle.on((state) => {
        if (state !== 'active' || lastFlaggedId.current === undefined) return;
        lastFlaggedId.current = undefined;
        // Another phone may have chosen a main car. The effect above runs again when the list has loaded.
        reloadMyCars().catch(ignoreError);
      }),
    [],
  );
}

/** Keeps up to date what depends on the cars. Runs once, in a component that is always mounted. */
export function useCarUpkeep() {
  const { myCarList, mainCar, getMyCarList } = useMyCar();
  const { profile } = useProfile();
  const mainCarId = mainCar?.vehicleId;
  const hasLoaded = myCarList !== undefined;
  const isConnected = !!mainCar?.vehicleConnected;
  useEnsureMainCar();

  const lastProfile = useRef(profile);
  useEffect(() => {
    // The cars load together with the first profile. When the profile changes later, the cars may have changed too. (A
    // reply with the same values keeps the old object.)
    if (profile && lastProfile.current && profile !== lastProfile.current) void getMyCarList();
    lastProfile.current = profile;
  }, [profile, getMyCarList]);

  useEffect(() => {
    // Until the cars have loaded, the stored id stays. A sign-out removes it by itself.
    if (!hasLoaded) return;
    const storageWrite = mainCarId
      ? appStorage.setLocalStorageItem(MAIN_CAR_KEY, String(mainCarId))
      : appStorage.removeLocalStorageItem(MAIN_CAR_KEY);
    storageWrite.catch(ignoreError);
  }, [hasLoaded, mainCarId]);

  const registedCarCount = myCarList?.length;
  useEffect(() => {
    if (!profile || registedCarCount === undefined) return;
    void setUserCarPropertiesForAnalytics({ registedCarCount, isConnected });
  }, [profile, registedCarCount, isConnected]);
}
