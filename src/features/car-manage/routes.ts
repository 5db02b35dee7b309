import type { OpenParams } from '@/core/navigation';

export type CarManageRoutes = {
  DrivingLogList: { vehicleId: number };
  DrivingLogWrite: OpenParams;
  InspectionList: { vehicleId: number };
  InspectionDetail: { vehicleId: number; inspectionId: number };
  InspectionWrite: OpenParams;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends CarManageRoutes {}
  }
}
