export { signWithBootUp } from './session/signWithBootUp';
