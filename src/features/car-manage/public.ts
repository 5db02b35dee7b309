export { NotificationIconButton } from './tab/NotificationIconButton';
