import type { Screens } from '@/core/navigation';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import type { InsuranceRoutes } from './routes';

export const insuranceScreens: Screens<keyof InsuranceRoutes> = {
  GNBMyCarInsurance: { group: 'gnb' },
  GNBReNewInsuranceRegist: { group: 'gnb' },
  GNBInsuranceRegistComplete: { group: 'gnb' },
  GNBInsuranceDetail: { group: 'gnb' },
  GNBInsuranceSponsoredEmergency: { group: 'gnb' },
  GNBInsuranceSponsoredEmergencyFAQ: { group: 'gnb', options: { title: '고장출동 서비스' } },
  GNBInsuranceSponsoredEmergencyComplete: { group: 'gnb' },
  InsuranceConsultRequestUserInfoForm: { group: 'insurance' },
  VehicleInsurance: { group: 'insurance', options: { title: '자동차 보험' } },
  DirectInsuranceList: { group: 'insurance', options: { title: '다이렉트 보험' } },
  InsuranceConsultRequestChoiceMileage: { group: 'insurance', options: { title: '맞춤보험' } },
  InsuranceConsultRequestChoiceChildren: { group: 'insurance', options: { title: '맞춤보험' } },
  InsuranceConsultRequestChoicePoint: { group: 'insurance', options: { title: '맞춤보험' } },
  InsuranceConsultRequestChoiceEtc: { group: 'insurance', options: { title: '맞춤보험' } },
  InsuranceConsultRequestComplete: {
    group: 'insurance',
    options: { header: (props) => <KVNavigationHeader {...props} hasGoBack={false} /> },
  },
};
