import type { OpenParams } from '@/core/navigation';

export type ExpenditureRoutes = {
  DataConnectSetting: OpenParams;
  ExpenditureLogAutoWriteOption: OpenParams;
  ExpenditureLogList: OpenParams;
  ExpenditureLogAmountWrite: OpenParams;
  ExpenditureLogSelectCategory: OpenParams;
  ExpenditureLogSelectInsurance: OpenParams;
  ExpenditureLogSelectRepair: OpenParams;
  ExpenditureLogRepairPrice: OpenParams;
  ExpenditureLogDetail: OpenParams;
  ExpenditureLogMemo: OpenParams;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ExpenditureRoutes {}
  }
}
