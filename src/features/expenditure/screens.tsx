import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { Screens } from '@/core/navigation';
import type { ExpenditureRoutes } from './routes';
import { StepHeader } from './steps/StepHeader';

const stepOptions: NativeStackNavigationOptions = { header: (props) => <StepHeader {...props} /> };

export const expenditureScreens: Screens<keyof ExpenditureRoutes> = {
  DataConnectSetting: {
    group: 'carManage',
    options: { title: '데이터 연동' },
    load: () => import('./data-connect/DataConnectSettingScreen'),
  },
  ExpenditureLogAutoWriteOption: {
    group: 'carManage',
    options: { title: '지출 기록 등록 방식' },
    load: () => import('./data-connect/ExpenditureLogAutoWriteOptionScreen'),
  },
  ExpenditureLogList: {
    group: 'carManage',
    options: { title: '지출 기록' },
    load: () => import('./log/ExpenditureLogListScreen'),
  },
  ExpenditureLogSelectCategory: {
    group: 'carManage',
    options: stepOptions,
    load: () => import('./steps/ExpenditureLogSelectCategoryScreen'),
  },
  ExpenditureLogSelectInsurance: {
    group: 'carManage',
    options: stepOptions,
    load: () => import('./steps/ExpenditureLogSelectInsuranceScreen'),
  },
  ExpenditureLogSelectRepair: {
    group: 'carManage',
    options: stepOptions,
    load: () => import('./steps/ExpenditureLogSelectRepairScreen'),
  },
  ExpenditureLogAmountWrite: {
    group: 'carManage',
    options: stepOptions,
    load: () => import('./steps/ExpenditureLogAmountWriteScreen'),
  },
  ExpenditureLogRepairPrice: {
    group: 'carManage',
    options: stepOptions,
    load: () => import('./steps/ExpenditureLogRepairPriceScreen'),
  },
  ExpenditureLogDetail: {
    group: 'carManage',
    load: () => import('./entry/ExpenditureLogDetailScreen'),
  },
  ExpenditureLogMemo: {
    group: 'carManage',
    options: { title: '메모' },
    load: () => import('./steps/ExpenditureLogMemoScreen'),
  },
};
