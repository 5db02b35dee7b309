export { initializeForegroundService, notificationAutoWriteTask } from './autoEntry';
export { useRefreshExpenditureLogHandler } from './useRefreshExpenditureLogHandler';
