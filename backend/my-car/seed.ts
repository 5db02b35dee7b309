import type { InsuranceCompany, MyCar, ReNewInsuranceInfo } from '@/api/rest/driver.types';
import { koreanDay } from '../day';
import { accountIds, type SeedOptions } from '../worlds';

export type StoredCar = MyCar & { accountId: number };
type Renewal = ReNewInsuranceInfo & { vehicleId: number };

export const insurers: InsuranceCompany[] = [
  '현대해상',
  '삼성화재',
  'KB손해보험',
  'DB손해보험',
  '메리츠화재',
  '롯데손해보험',
  '한화손해보험',
  '흥국화재',
  'AXA손해보험',
  '하나손해보험',
  '캐롯손해보험',
].map((name, index) => ({
  insuranceCompanyId: index + 1,
  name,
  callNo: `1588-${String(101 + index).padStart(4, '0')}`,
  // Not every insurer has a logo.
  logoCopy: name === '하나손해보험' ? '' : `/insurance/${encodeURIComponent(name)}.png`,
  isInsurance: true,
}));

export const DEFAULT_PICTURE = '/driver/default-images/x3/default-vehicle-thumbnail.png';

const cars = (now: Date): StoredCar[] => [
  {
    accountId: accountIds.minjun,
    vehicleId: 2001,
    isMainCar: true,
    status: 'OWN',
    vehicleNumber: '123가4567',
    nickname: '출퇴근용',
    owner: '김민준',
    makerId: 5,
    makerName: '현대',
    modelId: 501,
    modelName: '아반떼 (CN7)',
    gradeId: 50103,
    gradeName: '1.6 가솔린 인스퍼레이션',
    fuelType: 'GASOLINE',
    firstRegistedDate: '2022-05-16T00:00:00.000Z',
    modelYear: '2022',
    officialFuelEconomy: '14.5',
    carColor: '아틀라스 화이트',
    displacement: 1598,
    vehicleImagePath: '/car/avante-white.png',
    previewImagePath: DEFAULT_PICTURE,
    insuranceCompanyId: 1,
    // A policy runs for a year: this one ends in three weeks.
    insuranceJoinDate: koreanDay(now, 21 - 365),
    vehicleConnected: null,
  },
  {
    accountId: accountIds.minjun,
    vehicleId: 2002,
    isMainCar: false,
    status: 'MANUAL',
    vehicleNumber: '68나9012',
    nickname: '',
    owner: '',
    makerId: 7,
    makerName: '쉐보레',
    modelId: 701,
    modelName: '트랙스 크로스오버',
    gradeId: 70102,
    gradeName: '1.2 가솔린 ACTIV',
    fuelType: 'GASOLINE',
    firstRegistedDate: '2023-09-04T00:00:00.000Z',
    modelYear: '2024',
    officialFuelEconomy: '12.7',
    carColor: '피스타치오 카키',
    displacement: 1199,
    vehicleImagePath: '',
    previewImagePath: DEFAULT_PICTURE,
    insuranceCompanyId: null,
    insuranceJoinDate: null,
    vehicleConnected: null,
  },
];

export const seedMyCar = ({ now }: SeedOptions) => ({
  cars: cars(now),
  /** The newest car's id. No id is given twice: readings and costs of a deleted car keep its id. */
  lastId: 2002,
  renewals: [] as Renewal[],
});
