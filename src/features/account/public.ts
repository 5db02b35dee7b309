export { useUserSignStatus } from './useUserSignStatus';
