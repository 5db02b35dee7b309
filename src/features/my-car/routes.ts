import type { OpenParams } from '@/core/navigation';

export type MyCarRoutes = {
  CarRegistMain: OpenParams;
  CarRegistComplete: OpenParams;
  CarRegistPlateInput: OpenParams;
  CarRegistOwnerInput: OpenParams;
  CarRegistSubModelSelect: OpenParams;
  CarRegistManual: OpenParams;
  GNBMyCarList: OpenParams;
  GNBMyCarInfo: OpenParams;
  GNBMyCarConnected: OpenParams;
  GNBMyCarConnectedSetting: OpenParams;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends MyCarRoutes {}
  }
}
