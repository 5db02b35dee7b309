import type { OpenParams } from '@/core/navigation';

export type DamageEstimateRoutes = {
  VehicleInspectMain: OpenParams;
  VehicleInspectHistory: OpenParams;
  VehicleInspectSummary: OpenParams;
  VehicleInspectNoContent: OpenParams;
  VehicleInspectFeedback: OpenParams;
  VehicleInspectInputCarInfo: OpenParams;
  VehicleInspectSelectParts: OpenParams;
  VehicleInspectTakePictureGuide: OpenParams;
  VehicleInspectTakePicture: OpenParams;
  VehicleInspectDetail: OpenParams;
  VehicleInspectProceeding: OpenParams;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends DamageEstimateRoutes {}
  }
}
