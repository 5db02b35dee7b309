const WAIT_DISPATCH_MESSAGES = [
  '열심히 기사님을 찾고 있어요',
  '요금은 운행 후 자동으로 결제돼요',
  '요금을 변경하여 다시 호출해보세요',
];
/** The order of the messages, and the seconds for which each is shown. */
const ORDER = [0, 2, 1];
const TURN = 8;

export function waitingTitle(seconds: number) {
  if (seconds <= TURN) return '기사님을 찾고 있어요';
  const turn = Math.floor((seconds - TURN - 1) / TURN);
  return WAIT_DISPATCH_MESSAGES[ORDER[turn % ORDER.length] ?? 0];
}

export function dispatchedTitle(seconds: number) {
  if (seconds < 3) return '기사님이 배정되었어요!';
  return seconds < 5 ? '기사님이 출발했어요!' : '기사님이 이동하고 있어요!';
}

/** What the arrival's marker says, by the seconds that are still to drive. */
export function remainingTime(seconds = 0) {
  if (seconds <= 0) return '계산중..';
  if (seconds <= 60) return '곧 도착';
  const minutes = Math.floor(seconds / 60);
  if (minutes < 60) return `${minutes}분 남음`;
  return `${Math.floor(minutes / 60)}시간 ${String(minutes % 60).padStart(2, '0')}분 남음`;
}
