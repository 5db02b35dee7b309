export { watchForRefusal } from './session/refusedSession';
export { signWithBootUp } from './session/signWithBootUp';
export { useUserSetting } from './session/useAccountRecords';
