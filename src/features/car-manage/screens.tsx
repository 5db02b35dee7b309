import type { Screens } from '@/core/navigation';
import type { CarManageRoutes } from './routes';

export const carManageScreens: Screens<keyof CarManageRoutes> = {
  DrivingLogList: {
    group: 'carManage',
    options: { title: '주행 기록' },
    load: () => import('./driving-log/DrivingLogListScreen'),
    needsNumbers: ['vehicleId'],
  },
  DrivingLogWrite: {
    group: 'carManage',
    options: { title: '주행 기록' },
    load: () => import('./driving-log/DrivingLogWriteScreen'),
    needsNumbers: ['vehicleId'],
  },
  InspectionList: {
    group: 'carManage',
    options: { title: '정비 항목' },
    load: () => import('./inspection/InspectionListScreen'),
    needsNumbers: ['vehicleId'],
  },
  InspectionDetail: {
    group: 'carManage',
    options: { title: '정비 항목' },
    load: () => import('./inspection/InspectionDetailScreen'),
    needsNumbers: ['vehicleId', 'inspectionId'],
  },
  InspectionWrite: {
    group: 'carManage',
    options: { title: '새로운 항목' },
    load: () => import('./inspection/InspectionWriteScreen'),
    needsNumbers: ['vehicleId'],
  },
};
