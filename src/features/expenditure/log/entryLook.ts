import type { InsuranceCompany } from '@/api/rest/driver.types';
import type { IconKey } from '@/design-system/assetRegistry';
import { GAS_STATION_BRAND } from '@/features/nearby/shared';
import { categoryOf, isInsurance } from '../categories';
import type { ExpenditureLog } from '../expenditureLogApi';
import { EXPENDITURE_LOG_INSURANCE_ETC, insurerOf } from '../insurers';

/**
 * The icon of a fuel station without a brand, by the code of its first product: petrol, premium petrol, kerosene,
 * diesel and LPG.
 */
const OIL_TYPE_ICON: Partial<Record<string, IconKey>> = {
  B027: 'icon-expenditure-refuel-oil-40',
  B034: 'icon-expenditure-refuel-oil-40',
  C004: 'icon-expenditure-refuel-oil-40',
  D047: 'icon-expenditure-refuel-oil-40',
  K015: 'icon-expenditure-refuel-lpg-40',
};

const stationIcon = ({ brand, priceList }: NonNullable<ExpenditureLog['gasStation']>) =>
  brand === 'ETC' ? OIL_TYPE_ICON[priceList?.[0]?.oilType ?? ''] : GAS_STATION_BRAND[brand]?.icon;

/** `insurer`: what `InsurerPicture` draws in place of the icon. */
type Look = { title: string; icon?: IconKey; insurer?: { logo?: string; isLoading: boolean } };

/** An entry's title and picture in the list. */
export function entryLook(entry: ExpenditureLog, insurers?: readonly InsuranceCompany[]): Look {
  const { expenditureType: type, shopName, gasStation } = entry;
  const { text, icon } = categoryOf(type);
  if (isInsurance(type)) {
    const insurer = insurerOf(entry.carServiceShopId, insurers);
    const title = insurer && insurer !== EXPENDITURE_LOG_INSURANCE_ETC ? insurer.name : text;
    return { title, icon, insurer: { logo: insurer?.logoCopy, isLoading: !insurer && !insurers } };
  }
  if (type === 'REFUEL') return { title: shopName || text, icon: (gasStation && stationIcon(gasStation)) ?? icon };
  return { title: (['WASHING', 'REPAIR'].includes(type) && shopName) || text, icon };
}
