import type { MyCar } from '@/api/rest/driver.types';

/** The car that it is about; the main car where none is told. */
type OfCar = { selectedCar?: MyCar } | undefined;

export type DispatchResult = {
  /** What was asked for. */
  serviceType: string;
  /** "24.05.17" */
  date: string;
  /** Absent when help is on its way. */
  errorType?: 'network' | 'location';
};

/** What each step of the questions about discounts adds for the next. */
type InsuranceConsultStepParams = {
  name: string;
  phoneNumber: string;
  vehicleNumber: string;
  selectedMileage?: string;
  selectedChildren?: string;
  selectedPoint?: string;
};

export type InsuranceRoutes = {
  GNBMyCarInsurance: OfCar;
  GNBReNewInsuranceRegist: OfCar;
  GNBInsuranceRegistComplete: {
    isSponsored: boolean;
    insuranceCompanyName: string;
    /** "24. 05. 17" */
    insuranceRegistedDate: string;
    registedCar?: MyCar;
  };
  GNBInsuranceDetail: OfCar;
  GNBInsuranceSponsoredEmergency: undefined;
  GNBInsuranceSponsoredEmergencyFAQ: undefined;
  GNBInsuranceSponsoredEmergencyComplete: DispatchResult;
  InsuranceConsultRequestUserInfoForm: undefined;
  VehicleInsurance: undefined;
  DirectInsuranceList: undefined;
  InsuranceConsultRequestChoiceMileage: InsuranceConsultStepParams;
  InsuranceConsultRequestChoiceChildren: InsuranceConsultStepParams;
  InsuranceConsultRequestChoicePoint: InsuranceConsultStepParams;
  InsuranceConsultRequestChoiceEtc: InsuranceConsultStepParams;
  InsuranceConsultRequestComplete: undefined;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends InsuranceRoutes {}
  }
}
