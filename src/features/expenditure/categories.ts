import type { IconKey } from '@/design-system/assetRegistry';

type CategoryRow = {
  text: string;
  icon: IconKey;
  /** The text below an amount in the list. It tells the two kinds of insurance apart. */
  subText: string;
};

const row = (text: string, icon: IconKey, subText = text): CategoryRow => ({ text, icon, subText });

/** The categories by `expenditureType`, as the server stores it. */
const rows = {
  REFUEL: row('주유 / 충전', 'icon-expenditure-refuel-oil-40'),
  REPAIR: row('정비', 'icon-expenditure-category-repair-40'),
  PARKING: row('주차', 'icon-expenditure-category-parking-40'),
  WASHING: row('세차', 'icon-expenditure-category-washing-40'),
  TOLL: row('통행료', 'icon-expenditure-category-toll-40'),
  INSURANCE_DRIVER: row('보험', 'icon-expenditure-category-insurance-40', '보험 (운전자)'),
  INSURANCE_VEHICLE: row('보험', 'icon-expenditure-category-insurance-40', '보험 (자동차)'),
  TAX: row('세금', 'icon-expenditure-category-tax-40'),
  INSTALLMENT: row('자동차 할부', 'icon-expenditure-category-installment-40'),
  FINE: row('벌금 / 과태료', 'icon-expenditure-category-fine-40'),
  ETC: row('기타', 'icon-expenditure-category-etc-40'),
};

export type ExpenditureType = keyof typeof rows;
export type ExpenditureCategory = CategoryRow & { id: ExpenditureType };

export const EXPENDITURE_LOG_CATEGORY = Object.fromEntries(
  Object.entries(rows).map(([id, category]) => [id, { id, ...category }]),
) as Record<ExpenditureType, ExpenditureCategory>;

/** The category of a stored entry. One that is newer than the app is shown as "기타". */
export const categoryOf = (type: string): ExpenditureCategory =>
  Object.hasOwn(rows, type) ? EXPENDITURE_LOG_CATEGORY[type as ExpenditureType] : EXPENDITURE_LOG_CATEGORY.ETC;

/** The categories that the user can choose. One insurance row stands for both kinds. */
export const EXPENDITURE_LOG_CATEGORY_LIST = Object.values(EXPENDITURE_LOG_CATEGORY).filter(
  ({ id }) => id !== 'INSURANCE_DRIVER',
);

export const isInsurance = (type?: string) => type === 'INSURANCE_VEHICLE' || type === 'INSURANCE_DRIVER';

/** The first letter of a `carServiceShopId`, before the number of the place or insurer. */
export const CAR_SERVICE_SHOP_ID_PREFIX = { REFUEL: 'G', REPAIR: 'C', WASHING: 'C', INSURANCE: 'I' } as const;
