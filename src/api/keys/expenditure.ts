export const expenditureKeys = {
  personal: {
    EXPENDITURE_LOG_LIST: 'expenditure_log_list',
    EXPENDITURE_LOG_DETAIL: 'expenditure_log_detail',
    EXPENDITURE_LOG_TOTAL_AMOUNT: 'expenditure_log_total_amount',
    EXPENDITURE_LOG_MONTHLY_STATISTICS: 'expenditure_log_monthly_statistics',
    EXPENDITURE_LOG_BEST_STATISTICS: 'expenditure_log_best_statistics',
    EXPENDITURE_LOG_AUTO_REGISTER_COUNT: 'expenditure_log_auto_register_count',
  },
  public: {},
} as const;
