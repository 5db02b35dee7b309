import { queryKeyRegistry as keys } from './queryKeys';

/**
 * Cached data that are the same for everybody: they alone outlive a sign-out. A key that is missing here costs one
 * request; an account's key in here shows its data to the next one.
 */
export const PUBLIC_DATA: ReadonlySet<unknown> = new Set([
  keys.JOB_LIST,
  keys.AGREEMENT_LIST,
  keys.DRIVING_AGENT_TERMS_DATA,
  keys.BANNERS,
  keys.LAYER_POPUP_BANNERS,
  keys.CUSTOMER_CENTER_NOTICES,
  keys.CUSTOMER_CENTER_FAQ,
  keys.INSURANCE_COMPANIES,
  keys.VEHICLE_BRANDS,
  keys.VEHICLE_MODELS,
  keys.VEHICLE_GRADES,
  keys.SERVICE_CENTER_BRAND_LIST,
  keys.TMAP_SEARCH_POI_ADDRESS,

  keys.CONTENTS_HOME_LIST,
  keys.CONTENTS_RADIO_LIST,
  keys.CONTENTS_MAGAZINE_LIST,
  keys.CONTENTS_TV_LIST,
  keys.CONTENTS_TOP3_LIST,
  keys.CONTENTS_DETAIL,
  keys.CONTENTS_CATEGORY_LIST,
  keys.CONTENTS_TAG_LIST,

  keys.NEW_CAR_BRAND_LIST,
  keys.NEW_CAR_MODEL_LIST,
  keys.NEW_CAR_GRADE_LIST,
  keys.NEW_CAR_GRADE_DETAIL,
  keys.NEW_CAR_COLOR_LIST,
  keys.NEW_CAR_OPTION_LIST,
  keys.NEW_CAR_OPTION_COUNT,

  // The new-car catalogue's own keys
  'getBrandList',
  'getBrandDetail',
  'getBrandCategoryList',
  'getBrandModelListInfinite',
  keys.newCarQuery.getBrandModelList,
  'getModelDetail',
  'getGradeList',
  'getGradeDetail',
  'getGradeDefaultOptionList',
  'getGradeSelectOptionList',
  'getGradeColorList',
  'getModelCategory',
]);
