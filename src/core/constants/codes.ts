/** The profile's gender codes, by the digit of the identity check: 0 for women, 1 for men. */
export const GENDER_PRESENTER = ['02', '01'];
/** Suffixes of a banner's position: 1st, 2nd, 3rd, and "th" for all others. */
export const ORDINAL_NUMBER_EXPRESSION = ['st', 'nd', 'rd', 'th'];
/** Ids of the insurers whose customers get the sponsored breakdown dispatch. */
export const SPONSORED_INSURANCE_COMPANY = [1];
/** The filter for all categories. While it is selected, requests name no category. */
export const DEFAULT_FILTER = { id: 'ALL', title: '전체' };
/** The position of a tapped item in a list, for analytics events. */
export const RANKING_LIST = ['1st', '2nd', '3rd', '4th', '5th', '6th', '7th', '8th', '9th', '10th'];
