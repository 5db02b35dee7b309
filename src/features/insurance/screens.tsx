import type { Screens } from '@/core/navigation';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { HomeHeader } from './HomeHeader';
import type { DispatchResult, InsuranceRoutes } from './routes';

const steps = { group: 'insurance', options: { title: '맞춤보험' } } as const;
/** Loads one of the question screens, which share a file. */
const question = (name: keyof typeof import('./consult/choiceScreens')) => async () => ({
  default: (await import('./consult/choiceScreens'))[name],
});
const contact = ['name', 'phoneNumber', 'vehicleNumber'] as const;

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
      // Only after a failure can the user go back, to the request.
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
    ...steps,
    needs: contact,
    load: question('InsuranceConsultRequestChoiceMileageScreen'),
  },
  InsuranceConsultRequestChoiceChildren: {
    ...steps,
    needs: [...contact, 'selectedMileage'],
    load: question('InsuranceConsultRequestChoiceChildrenScreen'),
  },
  InsuranceConsultRequestChoicePoint: {
    ...steps,
    needs: [...contact, 'selectedMileage', 'selectedChildren'],
    load: question('InsuranceConsultRequestChoicePointScreen'),
  },
  InsuranceConsultRequestChoiceEtc: {
    ...steps,
    needs: [...contact, 'selectedMileage', 'selectedChildren', 'selectedPoint'],
    load: question('InsuranceConsultRequestChoiceEtcScreen'),
  },
  InsuranceConsultRequestComplete: {
    group: 'insurance',
    load: () => import('./consult/InsuranceConsultRequestCompleteScreen'),
    options: { header: (props) => <KVNavigationHeader {...props} hasGoBack={false} /> },
  },
};
