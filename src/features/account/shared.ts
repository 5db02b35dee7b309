export { MarketingTermsNoticeModal } from './consent/MarketingTermsNoticeModal';
export { KVAgreeCheckBox } from './sign-up/KVAgreeCheckBox';
export { useUserSignStatus } from './useUserSignStatus';
