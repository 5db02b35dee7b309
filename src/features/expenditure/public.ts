export { initializeForegroundService, notificationAutoWriteTask } from './autoEntry';
export { EXPENDITURE_LOG_CATEGORY } from './categories';
export {
  useExpenditureLogAutoRegisterCount,
  useExpenditureLogBestStatistics,
  useExpenditureLogMonthlyStatistics,
  useExpenditureLogTotalAmount,
} from './queries';
export { repairIcon } from './repairItems';
export { useRefreshExpenditureLogHandler } from './useRefreshExpenditureLogHandler';
