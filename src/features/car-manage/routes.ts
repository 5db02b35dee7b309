/** What the entry screen hands back: the typed digits as they stand, and the day as YYYY-MM-DD. */
type EnteredMileage = { mileage: string; date: string };

export type CarManageRoutes = {
  /** A link brings the id as text. */
  DrivingLogList: { vehicleId?: number | string; showInspectionGuide?: boolean } | undefined;
  DrivingLogWrite: {
    /** Changes or deletes the record `drivingLogId` instead of making a new one. */
    isEditable: boolean;
    vehicleId: number | string;
    drivingLogId?: number;
    /** Takes what was entered; nothing is written then, and the caller closes the screen. */
    onSubmit?: (entered: EnteredMileage) => unknown;
  };
  /** Links bring these ids as texts too. */
  InspectionList: { vehicleId: number | string };
  InspectionDetail: { vehicleId: number | string; inspectionId: number | string };
  /** Changes the item `inspectionId` instead of adding one. */
  InspectionWrite: { vehicleId: number; isEditable: boolean; inspectionId?: number };
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends CarManageRoutes {}
  }
}
