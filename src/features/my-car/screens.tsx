import { HEADER_NONE_OPTION } from '@/core/constants/navigation';
import type { Screens } from '@/core/navigation';
import { CarRegistBaseHeaderWithModal } from './CarRegistBaseHeaderWithModal';
import type { MyCarRoutes } from './routes';

export const myCarScreens: Screens<keyof MyCarRoutes> = {
  CarRegistMain: { group: 'carRegist' },
  CarRegistComplete: { group: 'carRegist', options: HEADER_NONE_OPTION },
  CarRegistPlateInput: {
    group: 'carRegist',
    options: { header: (props) => <CarRegistBaseHeaderWithModal {...props} /> },
  },
  CarRegistOwnerInput: {
    group: 'carRegist',
    options: { header: (props) => <CarRegistBaseHeaderWithModal {...props} /> },
  },
  CarRegistSubModelSelect: {
    group: 'carRegist',
    options: { header: (props) => <CarRegistBaseHeaderWithModal {...props} /> },
  },
  CarRegistManual: { group: 'carRegist', options: { header: (props) => <CarRegistBaseHeaderWithModal {...props} /> } },
  GNBMyCarList: { group: 'gnb', options: { title: '내 차 목록' } },
  GNBMyCarInfo: { group: 'gnb', options: HEADER_NONE_OPTION },
  GNBMyCarConnected: { group: 'gnb' },
  GNBMyCarConnectedSetting: { group: 'gnb', options: { title: '설정' } },
};
