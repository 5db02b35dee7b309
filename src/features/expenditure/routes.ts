import type { ExpenditureLog, RepairLog } from './expenditureLogApi';

/** The values of an entry that is being written or changed. */
export type ExpenditureLogForm = Partial<Omit<ExpenditureLog, 'id'>> & {
  /** The car of a stored entry. A new entry belongs to the main car. */
  vehicleId?: number;
};

/** The parameters of the entry steps. A step never changes the given form, it passes on a copy. */
export type EntryStep = {
  /** The values so far. */
  form?: ExpenditureLogForm;
  /** Receives the changed form. No further step follows, and the caller closes this one. */
  onSubmit?: (form: ExpenditureLogForm) => unknown;
  /** The stored entry is repeated every month: its day stays in its month. */
  isMonthlyExpense?: boolean;
  /** The number of this step, from 1. Leaving or saving closes that many screens. */
  depth?: number;
};

export type ExpenditureRoutes = {
  DataConnectSetting: undefined;
  ExpenditureLogAutoWriteOption: undefined;
  /**
   * `isShowInspectionGuide`: a sheet invites the user to record a recent repair. `newEntry`: the filters must not leave
   * this entry out.
   */
  ExpenditureLogList:
    | {
        isShowInspectionGuide?: boolean;
        newEntry?: Pick<ExpenditureLog, 'expenditureType' | 'expenditureDate'>;
      }
    | undefined;
  ExpenditureLogSelectCategory: EntryStep | undefined;
  ExpenditureLogSelectInsurance: EntryStep | undefined;
  ExpenditureLogSelectRepair: EntryStep | undefined;
  ExpenditureLogAmountWrite: EntryStep | undefined;
  /** `onPriceChange`: keeps a typed price for a user who goes back to choose another item. */
  ExpenditureLogRepairPrice: (EntryStep & { onPriceChange?: (line: RepairLog, price: number) => void }) | undefined;
  ExpenditureLogMemo: Omit<EntryStep, 'depth'> | undefined;
  /** `form` for a new entry, `id` for a stored one. */
  ExpenditureLogDetail:
    | { type?: 'CREATE' | 'UPDATE'; id?: number; form?: ExpenditureLogForm; depth?: number }
    | undefined;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ExpenditureRoutes {}
  }
}
