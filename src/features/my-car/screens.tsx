import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { HEADER_NONE_OPTION } from '@/core/constants/navigation';
import type { Screens } from '@/core/navigation';
import { CarRegistBaseHeaderWithModal } from './regist/CarRegistBaseHeaderWithModal';
import { CarRegistMainHeader } from './regist/CarRegistMainHeader';
import type { MyCarRoutes } from './routes';

const stepOptions: NativeStackNavigationOptions = { header: (props) => <CarRegistBaseHeaderWithModal {...props} /> };

export const myCarScreens: Screens<keyof MyCarRoutes> = {
  CarRegistMain: {
    group: 'carRegist',
    load: () => import('./regist/CarRegistMainScreen'),
    options: { header: (props) => <CarRegistMainHeader {...props} /> },
  },
  CarRegistComplete: {
    group: 'carRegist',
    load: () => import('./regist/CarRegistCompleteScreen'),
    needs: ['registedCar'],
    options: HEADER_NONE_OPTION,
  },
  CarRegistPlateInput: {
    group: 'carRegist',
    load: () => import('./regist/CarRegistPlateInputScreen'),
    options: stepOptions,
  },
  CarRegistOwnerInput: {
    group: 'carRegist',
    load: () => import('./regist/CarRegistOwnerInputScreen'),
    needs: ['plateNumber'],
    options: stepOptions,
  },
  CarRegistSubModelSelect: {
    group: 'carRegist',
    load: () => import('./regist/CarRegistSubModelSelectScreen'),
    options: stepOptions,
  },
  CarRegistManual: { group: 'carRegist', load: () => import('./regist/CarRegistManualScreen'), options: stepOptions },
  GNBMyCarList: { group: 'gnb', options: { title: '내 차 목록' }, load: () => import('./list/GNBMyCarListScreen') },
  GNBMyCarInfo: { group: 'gnb', options: HEADER_NONE_OPTION, load: () => import('./editor/GNBMyCarInfoScreen') },
  GNBMyCarConnected: {
    group: 'gnb',
    load: () => import('./connected/GNBMyCarConnectedScreen'),
    needs: ['selectedCar'],
  },
  GNBMyCarConnectedSetting: {
    group: 'gnb',
    options: { title: '설정' },
    load: () => import('./connected/GNBMyCarConnectedSettingScreen'),
    needs: ['selectedCar'],
  },
};
