import type { Screens } from '@/core/navigation';
import type { ExpenditureRoutes } from './routes';

export const expenditureScreens: Screens<keyof ExpenditureRoutes> = {
  DataConnectSetting: { group: 'carManage', options: { title: '데이터 연동' } },
  ExpenditureLogAutoWriteOption: { group: 'carManage', options: { title: '지출 기록 등록 방식' } },
  ExpenditureLogList: { group: 'carManage', options: { title: '지출 기록' } },
  ExpenditureLogAmountWrite: { group: 'carManage' },
  ExpenditureLogSelectCategory: { group: 'carManage' },
  ExpenditureLogSelectInsurance: { group: 'carManage' },
  ExpenditureLogSelectRepair: { group: 'carManage' },
  ExpenditureLogRepairPrice: { group: 'carManage' },
  ExpenditureLogDetail: { group: 'carManage' },
  ExpenditureLogMemo: { group: 'carManage', options: { title: '메모' } },
};
