export { ApplyHistoryButton } from './tabs/ApplyHistoryButton';
