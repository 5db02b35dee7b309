import type { Screens } from '@/core/navigation';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { HomeHeader } from './HomeHeader';
import type { DispatchResult, InsuranceRoutes } from './routes';

const questionDefaults = { group: 'insurance', options: { title: '맞춤보험' } } as const;
/** Loads one of the question screens, which share a file. */
const loadQuestion = (name: keyof typeof import('./consult/choiceScreens')) => async () => ({
  default: (await import('./consult/choiceScreens'))[name],
});
const contactParams = ['name', 'phoneNumber', 'vehicleNumber'] as const;

export const insuranceScreens: Screens<keyof InsuranceRoutes> = {
  GNBMyCarInsurance: { group: 'gnb', load: () => import('./registration/GNBMyCarInsuranceScreen') },
  GNBReNewInsuranceRegist: { group: 'gnb', load: () => import('./renewal/GNBReNewInsuranceRegistScreen') },
  GNBInsuranceRegistComplete: {
    group: 'gnb',
    load: () => import('./registration/GNBInsuranceRegistCompleteScreen'),
    needs: ['insuranceRegistedDate'],
    options: { header: (props) => <HomeHeader {...props} hasGoBack={false} /> },
  },
  GNBInsuranceDetail: { group: 'gnb', load: () => import('./policy/GNBInsuranceDetailScreen') },
  GNBInsuranceSponsoredEmergency: {
    group: 'gnb',
    load: () => import('./roadside/GNBInsuranceSponsoredEmergencyScreen'),
  },
  GNBInsuranceSponsoredEmergencyFAQ: {
    group: 'gnb',
    load: () => import('./roadside/GNBInsuranceSponsoredEmergencyFAQScreen'),
    options: { title: '고장출동 서비스' },
  },
  GNBInsuranceSponsoredEmergencyComplete: {
    group: 'gnb',
    load: () => import('./roadside/GNBInsuranceSponsoredEmergencyCompleteScreen'),
    needs: ['serviceType', 'date'],
    options: {
      // After a failure the user can go back to the request and send it again.
      header: (props) => <HomeHeader {...props} hasGoBack={(props.route.params as DispatchResult).errorType != null} />,
    },
  },
  InsuranceConsultRequestUserInfoForm: {
    group: 'insurance',
    load: () => import('./consult/InsuranceConsultRequestUserInfoFormScreen'),
  },
  VehicleInsurance: {
    group: 'insurance',
    load: () => import('./VehicleInsuranceScreen'),
    options: { title: '자동차 보험' },
  },
  DirectInsuranceList: {
    group: 'insurance',
    load: () => import('./direct/DirectInsuranceListScreen'),
    options: { title: '다이렉트 보험' },
  },
  InsuranceConsultRequestChoiceMileage: {
    ...questionDefaults,
    needs: contactParams,
    load: loadQuestion('InsuranceConsultRequestChoiceMileageScreen'),
  },
  InsuranceConsultRequestChoiceChildren: {
    ...questionDefaults,
    needs: [...contactParams, 'selectedMileage'],
    load: loadQuestion('InsuranceConsultRequestChoiceChildrenScreen'),
  },
  InsuranceConsultRequestChoicePoint: {
    ...questionDefaults,
    needs: [...contactParams, 'selectedMileage', 'selectedChildren'],
    load: loadQuestion('InsuranceConsultRequestChoicePointScreen'),
  },
  InsuranceConsultRequestChoiceEtc: {
    ...questionDefaults,
    needs: [...contactParams, 'selectedMileage', 'selectedChildren', 'selectedPoint'],
    load: loadQuestion('InsuranceConsultRequestChoiceEtcScreen'),
  },
  InsuranceConsultRequestComplete: {
    group: 'insurance',
    load: () => import('./consult/InsuranceConsultRequestCompleteScreen'),
    options: { header: (props) => <KVNavigationHeader {...props} hasGoBack={false} /> },
  },
};
