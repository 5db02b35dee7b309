import type { MyCar } from '@/api/rest/driver.types';

/** What follows the registration. "connected": the user links the car with its maker's service. */
export type AdditionalProcess = 'connected';

export type MyCarRoutes = {
  CarRegistMain: { isSignUpProcess?: boolean } | undefined;
  CarRegistComplete: { registedCar: MyCar };
  CarRegistPlateInput: { additionalProcess?: AdditionalProcess } | undefined;
  CarRegistOwnerInput: { plateNumber: string; additionalProcess?: AdditionalProcess };
  CarRegistSubModelSelect: undefined;
  CarRegistManual: { additionalProcess?: AdditionalProcess } | undefined;
  GNBMyCarList: undefined;
  /** Without `selectedCar` it shows the main car. */
  GNBMyCarInfo: { selectedCar?: MyCar } | undefined;
  GNBMyCarConnected: { selectedCar: MyCar };
  GNBMyCarConnectedSetting: { selectedCar: MyCar };
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends MyCarRoutes {}
  }
}
