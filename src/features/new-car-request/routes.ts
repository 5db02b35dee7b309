import type {
  NewCarBrand,
  NewCarColor,
  NewCarGrade,
  NewCarModel,
  NewCarOption,
  PaymentType,
} from '@/api/rest/newCar.types';
import type { ContractType } from '@/core/constants/newCar';

/** What somebody wants of dealers: a consultation, or quotes to compare. */
export type RequestType = 'consulting' | 'matching';

export type Wish = {
  requestType: RequestType;
  /** Without it a consultation may be about either. */
  contractType?: ContractType;
  /** Set where the person chose to compare quotes. */
  consultingType?: 'MATCHING';
  /** Of the brand. */
  isDomestic?: boolean;
  /** The part of the catalogue that led into the request, as events name it. */
  entryPoint?: string;
};

/** Only a colour of the list has more than its name. */
export type ExternalColor = Pick<NewCarColor, 'color_name'> & Partial<NewCarColor>;
/** "Without options" and "with all of them" have no rules. */
export type ChosenOption = Pick<NewCarOption, 'option_id' | 'option_name' | 'option_price'> & Partial<NewCarOption>;

type Chosen = {
  selectedBrand: NewCarBrand;
  selectedModel: NewCarModel;
  selectedGrade: NewCarGrade;
  selectedExternalColor: ExternalColor;
  /** Empty: not chosen. */
  selectedInternalColor: string;
  /** Only domestic cars have a choice. */
  selectedOptionList?: ChosenOption[];
};

/** The request as far as it has come: each step adds its choice and passes the rest on. */
export type NewCarWizardParams<Known extends keyof Chosen = never> = Wish & Pick<Chosen, Known>;
type Car = 'selectedBrand' | 'selectedModel' | 'selectedGrade';
type Colours = 'selectedExternalColor' | 'selectedInternalColor';

export type NewCarRequestRoutes = {
  /** Links and banners leave out what they do not know. */
  NewCarPurchaseSelectBrand: Partial<Wish> | undefined;
  NewCarPurchaseSelectModel: NewCarWizardParams<'selectedBrand'>;
  NewCarChoiceGrade: NewCarWizardParams<'selectedBrand' | 'selectedModel'>;
  /** The catalogue comes in here, with the car that it shows. */
  NewCarChoiceColor: NewCarWizardParams<Car>;
  NewCarPurchaseSelectOption: NewCarWizardParams<Car | Colours>;
  NewCarPurchaseInputApplyForm: NewCarWizardParams<keyof Chosen>;
  NewCarApplicationComplete: Partial<Wish> & { isComplete: boolean; paymentType?: PaymentType };
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends NewCarRequestRoutes {}
  }
}
