type FuelType = 'GASOLINE' | 'DIESEL' | 'LPG' | 'ELECTRICITY';
/** "OWN": looked up by the owner's name. "MANUAL": entered by hand. */
type CarStatus = 'OWN' | 'MANUAL';

/** The car's link with its maker's connected service. */
type VehicleConnected = {
  /** The car's name at the maker. */
  carSellName: string;
  /** Whether the app shows the reading that the car reports. */
  mileageAutoInput: boolean | 0 | 1;
  /** Whether the user gets a message when the car needs fuel. */
  putGasRequiredNotification: boolean | 0 | 1;
};

export type MyCar = {
  vehicleId: number;
  isMainCar: boolean;
  status: CarStatus;
  vehicleNumber?: string | null;
  nickname: string;
  /** Empty for a car entered by hand. */
  owner: string;
  makerId: number;
  makerName: string;
  modelId: number;
  modelName: string;
  gradeId: number;
  gradeName: string;
  fuelType?: FuelType | null;
  /** ISO 8601 */
  firstRegistedDate?: string | null;
  modelYear?: string | number | null;
  /** The number alone, or with "km/L" once the user has changed it. */
  officialFuelEconomy?: string | null;
  carColor?: string | null;
  /** In cc. */
  displacement?: string | number | null;
  /** Picture of the model: a whole address, or a path below `KAVRIN_ASSETS_URL`. */
  vehicleImagePath?: string | null;
  /** The user's own photo, or the default picture: a path below `KAVRIN_ASSETS_URL`. */
  previewImagePath?: string | null;
  insuranceCompanyId?: number | null;
  /** Sent as YYYYMMDD; may come with hyphens. */
  insuranceJoinDate?: string | null;
  vehicleConnected?: VehicleConnected | null;
};

export type CarRegistParam = {
  /** "1" domestic, "2" imported maker. */
  cho: string | number;
  status: CarStatus;
  nickname: string;
  makerName: string;
  makerId: number;
  modelName: string;
  modelId: number;
  gradeName: string;
  gradeId: number;
  vehicleImagePath: string;
  vehicleBrandLogoPath: string;
  vehicleNumber: string;
  fuelType: FuelType | null;
  owner: string;

  // Only after an owner look-up
  /** ISO 8601 */
  firstRegistedDate?: string;
  modelYear?: string | number;
  /** The number alone. */
  officialFuelEconomy?: string;
  /** In cc. */
  displacement?: string | number;
  carColor?: string;
  fuelTank?: string | number;
  vehicleIdentificationNumber?: string;
  /** When new, in won. */
  price?: string | number;
};

/** The fields to change. The other fields stay as they are. */
export type MyCarChanges = {
  nickname?: string;
  vehicleNumber?: string;
  owner?: string;
  makerName?: string;
  modelName?: string;
  gradeName?: string;
  /** ISO 8601 */
  firstRegistedDate?: string;
  modelYear?: string;
  officialFuelEconomy?: string;
  fuelType?: string;
  carColor?: string;
  /** Can only be set to true. The server then sets it to false for the other cars. */
  isMainCar?: 'true';
  /** Takes the default picture again. */
  previewImagePath?: '/driver/default-images/x3/default-vehicle-thumbnail.png';
  /** A new picture. */
  file?: Blob;
};

export type InsuranceCompany = {
  insuranceCompanyId: number;
  name: string;
  /** Phone number. */
  callNo: string;
  /** Path of the logo below `KAVRIN_ASSETS_URL`. */
  logoCopy: string;
  /** The app does not read it. */
  isInsurance?: boolean;
};

/** `insuranceJoinDate` as YYYYMMDD. */
export type InsuranceUpdate = { insuranceCompanyId: number; insuranceJoinDate: string };

export type SponsoredInsuranceLookup = {
  /** Birth date as YYMMDD, and the next digit of the resident number. */
  id_no: string;
  /** The plate. */
  car_no: string;
  /** The user's name. */
  insurance_subscriber: string;
};
/** YYYYMMDD, padded with blanks; only blanks when the insurer has found no policy. */
export type SponsoredInsuranceFound = { insurance_start_dt?: string | null };

/** The lines of the coverage; any of them may be blank. */
type CoverageField = `dambo${1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9}`;
/** A policy at the insurer; its texts may be padded with blanks. */
export type SponsoredInsurancePolicy = { [Line in CoverageField]?: string } & {
  insurance_subscriber?: string;
  /** The people who may drive. */
  restrict_special?: string;
  /** The drivers' age condition. */
  age_special?: string;
};

/** The insurance after the present one. The server spells the date's name like this. */
export type ReNewInsuranceInfo = {
  /** The insurer's id. */
  insuranceId: string;
  insuranceName: string;
  /** YYYY-MM-DD */
  expecetedDate: string;
};
export type ReNewInsuranceUpdate = { insuranceId: number; expecetedDate: string; vehicleId: number };

export type InsuranceConsultBody = {
  car_num: string;
  /** The three groups of the phone number. */
  phone1: string;
  phone2: string;
  phone3: string;
  name: string;
  memo?: string;
  /** The day of the request, YYYY-MM-DD. */
  start_date: string;
};

export type CustomerCenterNoticeItem = {
  /** Only "notice" is shown. */
  type: string;
  title: string;
  /** ISO 8601 */
  createdAt: string;
  /** HTML */
  contents: string;
};
export type CustomerCenterFaq = {
  question: string;
  /** The answer; ">" and "<" may come as entities. */
  asked: string;
  /** 1 finding services, 2 car management, 3 the account. */
  frequentlyAskedQuestionCategory: { frequentlyAskedQuestionCategoryId: number };
};

export type AppVersions = { minVersion?: string | null; latestVersion?: string | null };

export type ConnectedSetting = {
  vehicleId: number;
  settingCategory: 'auto_input' | 'gas_notification';
  agree: 0 | 1;
};
export type ConnectedMileage = {
  /** In km. */
  mileage: number;
  /** The time of the car's report, ISO 8601. */
  connectedDate: string;
};
