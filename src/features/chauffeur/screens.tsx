import type { Screens } from '@/core/navigation';
import type { ChauffeurRoutes } from './routes';

export const chauffeurScreens: Screens<keyof ChauffeurRoutes> = {
  GNBUsageHistory: { group: 'gnb', options: { title: '이용내역' } },
  GNBUsageHistoryDetail: { group: 'gnb' },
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
  DrivingAgentCompleted: { group: 'drivingAgent' },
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
  DrivingAgentUsage: { group: 'drivingAgent' },
  DrivingAgentUsageDetail: { group: 'drivingAgent' },
  DrivingAgentTermsDetail: {
    group: 'drivingAgent',
    load: () => import('./terms/DrivingAgentTermsDetailScreen'),
    needs: ['termsTitle', 'termsDesc'],
  },
};
