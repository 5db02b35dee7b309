import { insurerLogo } from '@/api/queries/insurers';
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

/** `uri`: the address of a logo. */
type Look = { title: string; icon?: IconKey; uri?: string };

/** An entry's title and picture in the list. An insurer's logo is missing until the insurers have loaded. */
export function entryLook(entry: ExpenditureLog, insurers?: readonly InsuranceCompany[]): Look {
  const { expenditureType: type, shopName, gasStation } = entry;
  const { text, icon } = categoryOf(type);
  if (isInsurance(type)) {
    const insurer = insurerOf(entry.carServiceShopId, insurers);
    if (insurer && !insurer.logoCopy)
      return { title: insurer === EXPENDITURE_LOG_INSURANCE_ETC ? text : insurer.name, icon };
    return { title: insurer?.name ?? text, uri: insurer && insurerLogo(insurer) };
  }
  if (type === 'REFUEL') return { title: shopName || text, icon: (gasStation && stationIcon(gasStation)) ?? icon };
  return { title: (['WASHING', 'REPAIR'].includes(type) && shopName) || text, icon };
}
