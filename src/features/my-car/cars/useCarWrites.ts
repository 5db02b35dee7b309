import { isTimeout } from '@/api/envelopes';
import { kavrinApi } from '@/api/kavrinApi';
import { useFlarelane } from '@/api/marketingPush';
import { reloadMyCars, shownCar } from '@/api/queries/myCars';
import { queryClient } from '@/api/queryClient';
import { queryKeyRegistry } from '@/api/queryKeys';
import type {
  CarRegistParam,
  InsuranceConsultBody,
  InsuranceUpdate,
  MyCar,
  ReNewInsuranceUpdate,
  SponsoredInsuranceFound,
  SponsoredInsuranceLookup,
} from '@/api/rest/driver.types';
import type { Answers } from '@/api/useAnswering';
import { carParts, type MyCarUpdate } from './carParts';
import { useWriting } from './useWriting';

const { driver } = kavrinApi;

/** The stored car, with the picture addresses that the list has. */
type Stored = { data: MyCar };
const shown = async (reply: Promise<Stored>): Promise<Stored> => ({ data: shownCar((await reply).data) });

/** When no answer came in time, the list tells whether the car is in it: a second try would be refused. */
async function register(car: CarRegistParam): Promise<Stored> {
  try {
    return await shown(driver.registMyCar(car));
  } catch (error) {
    const cars = isTimeout(error) ? await reloadMyCars() : [];
    const stored = cars.find(({ vehicleNumber }) => vehicleNumber === car.vehicleNumber);
    if (!stored) throw error;
    return { data: stored };
  }
}

const nothing = () => {};

/**
 * The writes on cars and their insurance. Each returns a promise that ends when all is done and never rejects; a
 * failure without an `onError` of the caller's is told by the default dialog.
 */
export function useCarWrites() {
  const write = useWriting();
  const marketingPush = useFlarelane();

  const followCar = () => {
    void marketingPush?.updateUserData();
    reloadMyCars().catch(nothing);
  };
  const followRenewal = () => {
    void marketingPush?.updateUserData();
    void queryClient.invalidateQueries({ queryKey: [queryKeyRegistry.RENEW_INSURANCE_INFO] });
  };

  const updateMyCarInfo = (update: MyCarUpdate, answers?: Answers<Stored>) =>
    write(shown(carParts(update).then((parts) => driver.updateMyCar(update.vehicleId, parts))), followCar, answers);

  /** The server flags no other car when the main one goes. Whichever the list puts first is the main car then. */
  async function followRemoval() {
    void marketingPush?.updateUserData();
    const [first] = await reloadMyCars().catch((): MyCar[] => []);
    if (first?.vehicleId) await updateMyCarInfo({ vehicleId: first.vehicleId, isMainCar: true });
  }

  return {
    registMyCarInfo: (car: CarRegistParam, answers?: Answers<Stored>) => write(register(car), followCar, answers),
    updateMyCarInfo,
    removeMyCar: (vehicleId: number, answers?: Answers<unknown>) =>
      write(driver.removeMyCar(vehicleId), followRemoval, answers),

    updateMyCarInsurance: (
      { vehicleId, ...insurance }: InsuranceUpdate & { vehicleId: number },
      answers?: Answers<unknown>,
    ) => write(driver.updateMyCarInsurance(vehicleId, insurance), followCar, answers),
    updateMyCarSponsoredInsurance: (
      {
        vehicleId,
        insuranceCompanyId,
        ...lookup
      }: SponsoredInsuranceLookup & { vehicleId: number; insuranceCompanyId: number },
      answers?: Answers<SponsoredInsuranceFound>,
    ) => write(driver.updateSponsoredInsurance(lookup, vehicleId, insuranceCompanyId), followCar, answers),
    updateReNewInsurance: (renewal: ReNewInsuranceUpdate, answers?: Answers<unknown>) =>
      write(driver.updateReNewInsurance(renewal), followRenewal, answers),
    removeReNewInsurance: (vehicleId: number, answers?: Answers<unknown>) =>
      write(driver.removeReNewInsurance(vehicleId), followRenewal, answers),
    requestInsuranceConsult: (request: InsuranceConsultBody, answers?: Answers<unknown>) =>
      write(driver.requestInsuranceConsult(request), nothing, answers),
  };
}
