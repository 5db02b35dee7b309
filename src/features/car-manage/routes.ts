import type { UnsavedReading } from './driving-log/queries';

/** The result of the entry screen: the digits as typed, and the day as YYYY-MM-DD. */
type EnteredMileage = { mileage: string; date: string };

export type CarManageRoutes = {
  DrivingLogList:
    | {
        /** A link brings the id as text. */
        vehicleId?: number | string;
        /** Opens a sheet that invites the user to record a recent repair. */
        showInspectionGuide?: boolean;
        /** The day of a reading that was just added, as YYYY-MM-DD: the log shows a period with it. */
        addedDay?: string;
      }
    | undefined;
  DrivingLogWrite: {
    /** True: changes or deletes the record `drivingLogId`. False: makes a new one. */
    isEditable: boolean;
    vehicleId: number | string;
    drivingLogId?: number;
    /** Receives the reading in place of the server. The caller then closes the screen. */
    onSubmit?: (result: EnteredMileage) => unknown;
    /** The day that is selected at first, as YYYY-MM-DD; today by default. */
    date?: string;
    /** For an expense: the reading that the log has for it, which the new one replaces. */
    oldReading?: UnsavedReading['oldReading'];
    /** The reading belongs to an expense that is repeated every month: its day stays in its month. */
    isMonthlyExpense?: boolean;
    /** The button also hands back an empty number: so the user removes one that does not fit the expense's day. */
    canBeEmpty?: boolean;
  };
  /** Links bring the ids as text. */
  InspectionList: { vehicleId: number | string };
  InspectionDetail: { vehicleId: number | string; inspectionId: number | string };
  InspectionWrite: {
    vehicleId: number;
    /** True: changes the item `inspectionId`. False: adds a new one. */
    isEditable: boolean;
    inspectionId?: number;
  };
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends CarManageRoutes {}
  }
}
