import type { IconKey } from '@/design-system/assetRegistry';
import type { InspectionPositionState } from './parts/positions';

/** An estimate has the id of its inspection. */
type ReportParams = { estimationId: string };
/** All nine cells of the grid around the car. */
type PositionParams = { positions: InspectionPositionState[] };

/** `VehicleInspect` is the service's name for a damage estimate. */
export type DamageEstimateRoutes = {
  VehicleInspectMain: undefined;
  VehicleInspectHistory: undefined;
  VehicleInspectSummary: ReportParams;
  VehicleInspectNoContent: { icon?: IconKey; desc?: string } | undefined;
  VehicleInspectFeedback: ReportParams;
  VehicleInspectInputCarInfo: undefined;
  VehicleInspectSelectParts: undefined;
  VehicleInspectTakePictureGuide: PositionParams;
  VehicleInspectTakePicture: PositionParams;
  VehicleInspectDetail: ReportParams;
  VehicleInspectProceeding: undefined;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends DamageEstimateRoutes {}
  }
}
