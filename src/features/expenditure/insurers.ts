import type { InsuranceCompany } from '@/api/rest/driver.types';
import { CAR_SERVICE_SHOP_ID_PREFIX } from './categories';

/** The choice for insurers that are missing from the list. */
export const EXPENDITURE_LOG_INSURANCE_ETC: InsuranceCompany = {
  insuranceCompanyId: 0,
  name: '기타',
  callNo: '',
  logoCopy: '',
  isInsurance: false,
};

/** The insurer that a `carServiceShopId` names. Undefined if it names a place or nothing, and while the list loads. */
export function insurerOf(shopId: string | null | undefined, insurers: readonly InsuranceCompany[] = []) {
  const id = shopId?.startsWith(CAR_SERVICE_SHOP_ID_PREFIX.INSURANCE) ? Number(shopId.slice(1)) : undefined;
  return [EXPENDITURE_LOG_INSURANCE_ETC, ...insurers].find(({ insuranceCompanyId }) => insuranceCompanyId === id);
}
