export { useAutoWrite } from './auto-entry/useAutoWrite';
