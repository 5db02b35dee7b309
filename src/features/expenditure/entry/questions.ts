import { type BaseModalParams, GlobalBaseModal } from '@/design-system/GlobalBaseModal';

export const ZERO_AMOUNT = {
  title: '지출 금액이 0원이에요\n기록하시겠어요?',
  desc: '지출을 체계적으로 관리하려면\n정확한 금액 입력을 추천해 드려요',
  cancelTitle: '수정',
  confirmTitle: '기록하기',
};

/** For a payment notice that the user may have opened before. Two equal payments on one day are possible, too. */
export const SAME_PAYMENT = {
  title: '같은 지출이 이미 있어요\n한 번 더 기록하시겠어요?',
  desc: '같은 날 비슷한 결제 기록이 있습니다',
  cancelTitle: '취소',
  confirmTitle: '기록하기',
};

// "\u00A0" is a space at which no line breaks: no word stands alone in the last line.
export const MONTHLY_CHANGE = {
  title: '지출 기록을 수정할까요?',
  desc: '매월 설정된 일자에\n반복 등록된 지출 기록입니다\n수정 시점 이후 반복 등록된 기록이 전체\u00A0수정\u00A0됩니다.',
  cancelTitle: '취소',
  confirmTitle: '수정',
};

/** The button that ends the repetition is on the side of "cancel": it calls `onCancelPress`. */
export const MONTHLY_STOP = {
  title: '매월 지출 등록을 그만할까요?',
  desc: '매월 설정한 일자에\n반복 등록된 지출 기록입니다\n수정 시점 이후 반복 등록된 기록이 전체 삭제 되며 복구할 수 없습니다',
  cancelTitle: '그만하기',
  confirmTitle: '계속하기',
};

export const deletionQuestion = (isMonthly = false) => ({
  title: '지출 기록을 삭제할까요?',
  desc: isMonthly
    ? '매월 설정한 일자에 반복 등록된 지출\u00A0기록입니다\n삭제 시점 이후 반복 등록된 기록이 전체 삭제 되며 복구할 수 없습니다'
    : '삭제한 기록은 복구할 수 없습니다',
  cancelTitle: '취소',
  confirmTitle: '삭제',
});

/** Asks one question after the other, and calls `onConfirmed` when the user has confirmed them all. */
export function askInTurn([question, ...nextQuestions]: BaseModalParams[], onConfirmed: () => unknown): unknown {
  if (!question) return onConfirmed();
  return GlobalBaseModal.open({ ...question, onConfirmPress: () => askInTurn(nextQuestions, onConfirmed) });
}
