import type { InsuranceCompany } from '@/api/rest/driver.types';
import type { ExpenditureLog } from '../expenditureLogApi';
import { entryLook } from './entryLook';

const insurer: InsuranceCompany = { insuranceCompanyId: 3, name: '든든손해보험', callNo: '', logoCopy: '/3.png' };
const station = (brand: string, ...oilTypes: string[]) => ({
  expenditureType: 'REFUEL' as const,
  shopName: '가온주유소',
  gasStation: { brand, priceList: oilTypes.map((oilType) => ({ oilType })) },
});
const pump = 'icon-expenditure-refuel-oil-40';
const shield = 'icon-expenditure-category-insurance-40';

test.each<[string, Partial<ExpenditureLog>, ReturnType<typeof entryLook>]>([
  ['a branded station', station('SKG'), { title: '가온주유소', icon: 'icon-sk-gas-station-48' }],
  ['an unknown brand', station('NEW'), { title: '가온주유소', icon: pump }],
  [
    'no brand, selling LPG (K015)',
    station('ETC', 'K015'),
    { title: '가온주유소', icon: 'icon-expenditure-refuel-lpg-40' },
  ],
  ['no brand and no prices', station('ETC'), { title: '가온주유소', icon: pump }],
  [
    'no brand and no list of prices',
    { expenditureType: 'REFUEL', gasStation: { brand: 'ETC', priceList: null } },
    { title: '주유 / 충전', icon: pump },
  ],
  [
    'a category newer than the app',
    { expenditureType: 'ACCESSORY' as 'ETC' },
    { title: '기타', icon: 'icon-expenditure-category-etc-40' },
  ],
  ['fuel without a station', { expenditureType: 'REFUEL' }, { title: '주유 / 충전', icon: pump }],
  [
    'a parking lot, whose name is not shown',
    { expenditureType: 'PARKING', shopName: '공영주차장' },
    { title: '주차', icon: 'icon-expenditure-category-parking-40' },
  ],
  [
    'an insurer',
    { expenditureType: 'INSURANCE_DRIVER', carServiceShopId: 'I3' },
    { title: '든든손해보험', icon: shield, insurer: { logo: '/3.png', isLoading: false } },
  ],
  [
    'an insurer that the list does not have',
    { expenditureType: 'INSURANCE_VEHICLE', carServiceShopId: 'I9' },
    { title: '보험', icon: shield, insurer: { logo: undefined, isLoading: false } },
  ],
  [
    'the choice "기타" (I0) in place of an insurer',
    { expenditureType: 'INSURANCE_VEHICLE', carServiceShopId: 'I0' },
    { title: '보험', icon: shield, insurer: { logo: '', isLoading: false } },
  ],
])('the title and picture of an entry: %s', (_, entry, look) => {
  expect(entryLook({ shopName: '', ...entry } as ExpenditureLog, [insurer])).toEqual(look);
});
