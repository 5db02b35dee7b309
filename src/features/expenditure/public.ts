export { AutoEntry } from './auto-entry/AutoEntry';
export { carryOverPayments } from './auto-entry/journal';
export { initializeForegroundService } from './auto-entry/service';
export { notificationAutoWriteTask } from './auto-entry/start';
export { useAutoWrite } from './auto-entry/useAutoWrite';
export { categoryOf } from './categories';
export {
  useExpenditureLogAutoRegisterCount,
  useExpenditureLogBestStatistics,
  useExpenditureLogMonthlyStatistics,
  useExpenditureLogTotalAmount,
} from './queries';
export { repairIcon } from './repairItems';
export { useRefreshExpenditureLogHandler } from './useRefreshExpenditureLogHandler';
