export { KVAgreeCheckBox } from './sign-up/KVAgreeCheckBox';
export { useUserSignStatus } from './useUserSignStatus';
