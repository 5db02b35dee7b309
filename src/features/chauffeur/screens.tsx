import type { Screens } from '@/core/navigation';
import type { ChauffeurRoutes } from './routes';

export const chauffeurScreens: Screens<keyof ChauffeurRoutes> = {
  GNBUsageHistory: {
    group: 'gnb',
    options: { title: '이용내역' },
    load: () => import('./earlier-usage/GNBUsageHistoryScreen'),
  },
  GNBUsageHistoryDetail: {
    group: 'gnb',
    options: { title: '' },
    load: () => import('./earlier-usage/GNBUsageHistoryDetailScreen'),
    needs: ['history'],
  },
  DrivingAgentSearchLocation: {
    group: 'drivingAgent',
    load: () => import('./places/DrivingAgentSearchLocationScreen'),
    needs: ['type', 'onSelectLocation'],
  },
  DrivingAgentBookmarkLocationList: {
    group: 'drivingAgent',
    load: () => import('./places/DrivingAgentBookmarkLocationListScreen'),
    needs: ['onSelectLocation'],
  },
  DrivingAgentStartCall: {
    group: 'drivingAgent',
    load: () => import('./start-call/DrivingAgentStartCallScreen'),
    needs: ['departureLocation', 'arrivalLocation'],
  },
  DrivingAgentConfirmLocation: {
    group: 'drivingAgent',
    load: () => import('./places/DrivingAgentConfirmLocationScreen'),
    needs: ['selectedLocation', 'type', 'onConfirmLocation'],
  },
  DrivingAgentCompleted: { group: 'drivingAgent', load: () => import('./arrival/DrivingAgentCompletedScreen') },
  DrivingAgentCoupon: {
    group: 'drivingAgent',
    load: () => import('./coupon/DrivingAgentCouponScreen'),
    needs: ['couponList', 'price', 'onSubmit'],
  },
  DrivingAgentTerms: {
    group: 'drivingAgent',
    options: { gestureEnabled: false },
    load: () => import('./terms/DrivingAgentTermsScreen'),
  },
  DrivingAgentCallMain: {
    group: 'drivingAgent',
    options: { gestureEnabled: false },
    load: () => import('./live-call/DrivingAgentCallMainScreen'),
    needs: ['departureLocation', 'arrivalLocation', 'callPrice', 'status'],
  },
  DrivingAgentUsage: { group: 'drivingAgent', load: () => import('./usage/DrivingAgentUsageScreen') },
  DrivingAgentUsageDetail: {
    group: 'drivingAgent',
    load: () => import('./usage/DrivingAgentUsageDetailScreen'),
    needs: ['callId'],
  },
  DrivingAgentTermsDetail: {
    group: 'drivingAgent',
    load: () => import('./terms/DrivingAgentTermsDetailScreen'),
    needs: ['termsTitle', 'termsDesc'],
  },
};
