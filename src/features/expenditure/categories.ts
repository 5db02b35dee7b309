import type { IconKey } from '@/design-system/assetRegistry';

type Look = {
  text: string;
  icon: IconKey;
  /** The text below an amount in the list. It tells the two kinds of insurance apart. */
  subText: string;
};

const look = (text: string, icon: IconKey, subText = text): Look => ({ text, icon, subText });

/** The categories' looks by `expenditureType`, as the server stores it. */
const looks = {
  REFUEL: look('주유 / 충전', 'icon-expenditure-refuel-oil-40'),
  REPAIR: look('정비', 'icon-expenditure-category-repair-40'),
  PARKING: look('주차', 'icon-expenditure-category-parking-40'),
  WASHING: look('세차', 'icon-expenditure-category-washing-40'),
  TOLL: look('통행료', 'icon-expenditure-category-toll-40'),
  INSURANCE_DRIVER: look('보험', 'icon-expenditure-category-insurance-40', '보험 (운전자)'),
  INSURANCE_VEHICLE: look('보험', 'icon-expenditure-category-insurance-40', '보험 (자동차)'),
  TAX: look('세금', 'icon-expenditure-category-tax-40'),
  INSTALLMENT: look('자동차 할부', 'icon-expenditure-category-installment-40'),
  FINE: look('벌금 / 과태료', 'icon-expenditure-category-fine-40'),
  ETC: look('기타', 'icon-expenditure-category-etc-40'),
};

export type ExpenditureType = keyof typeof looks;
export type ExpenditureCategory = Look & { id: ExpenditureType };

export const EXPENDITURE_LOG_CATEGORY = Object.fromEntries(
  Object.entries(looks).map(([id, row]) => [id, { id, ...row }]),
) as Record<ExpenditureType, ExpenditureCategory>;

/** The categories that the user can choose. One insurance row stands for both kinds. */
export const EXPENDITURE_LOG_CATEGORY_LIST = Object.values(EXPENDITURE_LOG_CATEGORY).filter(
  ({ id }) => id !== 'INSURANCE_DRIVER',
);

export const isInsurance = (type?: string) => type === 'INSURANCE_VEHICLE' || type === 'INSURANCE_DRIVER';

/** The first letter of a `carServiceShopId`, before the number of the place or insurer. */
export const CAR_SERVICE_SHOP_ID_PREFIX = { REFUEL: 'G', REPAIR: 'C', WASHING: 'C', INSURANCE: 'I' } as const;
