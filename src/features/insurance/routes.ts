import type { OpenParams } from '@/core/navigation';

export type InsuranceRoutes = {
  GNBMyCarInsurance: OpenParams;
  GNBReNewInsuranceRegist: OpenParams;
  GNBInsuranceRegistComplete: OpenParams;
  GNBInsuranceDetail: OpenParams;
  GNBInsuranceSponsoredEmergency: OpenParams;
  GNBInsuranceSponsoredEmergencyFAQ: OpenParams;
  GNBInsuranceSponsoredEmergencyComplete: OpenParams;
  InsuranceConsultRequestUserInfoForm: OpenParams;
  VehicleInsurance: OpenParams;
  DirectInsuranceList: OpenParams;
  InsuranceConsultRequestChoiceMileage: OpenParams;
  InsuranceConsultRequestChoiceChildren: OpenParams;
  InsuranceConsultRequestChoicePoint: OpenParams;
  InsuranceConsultRequestChoiceEtc: OpenParams;
  InsuranceConsultRequestComplete: OpenParams;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends InsuranceRoutes {}
  }
}
