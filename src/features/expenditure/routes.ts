import type { ExpenditureLog } from './expenditureLogApi';

/** An entry while it is being written. */
export type ExpenditureLogForm = Partial<Omit<ExpenditureLog, 'id'>> & {
  /** The car whose log holds it already; a new entry belongs to the main car. */
  vehicleId?: number;
};

/** One step of writing an entry. It never changes the form it is given: it passes on a copy. */
export type EntryStep = {
  /** What is known so far. */
  form?: ExpenditureLogForm;
  /** Takes the changed form: no further step follows then, and the caller closes this one. */
  onSubmit?: (form: ExpenditureLogForm) => unknown;
  /** Which step it is, counted from 1: leaving and saving close so many screens. */
  depth?: number;
};

export type ExpenditureRoutes = {
  DataConnectSetting: undefined;
  ExpenditureLogAutoWriteOption: undefined;
  ExpenditureLogList: { isShowInspectionGuide?: boolean } | undefined;
  ExpenditureLogSelectCategory: EntryStep | undefined;
  ExpenditureLogSelectInsurance: EntryStep | undefined;
  ExpenditureLogSelectRepair: EntryStep | undefined;
  ExpenditureLogAmountWrite: EntryStep | undefined;
  ExpenditureLogRepairPrice: EntryStep | undefined;
  ExpenditureLogMemo: Omit<EntryStep, 'depth'> | undefined;
  /** A new entry brings its `form`, a stored one its `id`. */
  ExpenditureLogDetail:
    | { type?: 'CREATE' | 'UPDATE'; id?: number; form?: ExpenditureLogForm; depth?: number }
    | undefined;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ExpenditureRoutes {}
  }
}
