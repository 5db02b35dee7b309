/** The choices for what happens to a recognised payment. */
export const EXPENDITURE_LOG_AUTO_WRITE_OPTION_LIST = [
  { id: 'AUTO', title: '자동등록', description: '결제 내역 확인과 동시에 지출 기록에 자동 등록됩니다.' },
  {
    id: 'CHECK',
    title: '확인 후 선택 등록',
    description: '결제 내역은 자동 입력되지만, 직접 등록을 해야 합니다.',
  },
] as const;
