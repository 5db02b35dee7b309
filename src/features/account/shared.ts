export { MarketingTermsNoticeModal } from './consent/MarketingTermsNoticeModal';
export { accountWrites } from './session/accountWrites';
export { useNotificationSetting } from './session/useAccountRecords';
export { KVAgreeCheckBox } from './sign-up/KVAgreeCheckBox';
