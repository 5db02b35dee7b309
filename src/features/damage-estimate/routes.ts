import type { IconKey } from '@/design-system/assetRegistry';
import type { InspectionPositionState } from './parts/positions';

type Report = { estimationId: string };
/** All nine cells around the car. */
type Chosen = { positions: InspectionPositionState[] };

/** `VehicleInspect` is the service's name for a damage estimate. */
export type DamageEstimateRoutes = {
  VehicleInspectMain: undefined;
  VehicleInspectHistory: undefined;
  VehicleInspectSummary: Report;
  VehicleInspectNoContent: { icon?: IconKey; desc?: string } | undefined;
  VehicleInspectFeedback: Report;
  VehicleInspectInputCarInfo: undefined;
  VehicleInspectSelectParts: undefined;
  VehicleInspectTakePictureGuide: Chosen;
  VehicleInspectTakePicture: Chosen;
  VehicleInspectDetail: Report;
  VehicleInspectProceeding: undefined;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends DamageEstimateRoutes {}
  }
}
