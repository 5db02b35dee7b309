/** The titles after the first one, which take turns in this order. */
const WAIT_DISPATCH_MESSAGES = [
  '열심히 기사님을 찾고 있어요',
  '요금을 변경하여 다시 호출해보세요',
  '요금은 운행 후 자동으로 결제돼요',
];
const SECONDS_PER_MESSAGE = 8;

/** `seconds`: since the search for a driver began. */
export function waitingTitle(seconds: number) {
  const changeCount = Math.ceil(seconds / SECONDS_PER_MESSAGE) - 1;
  if (changeCount < 1) return '기사님을 찾고 있어요';
  return WAIT_DISPATCH_MESSAGES[(changeCount - 1) % WAIT_DISPATCH_MESSAGES.length];
}

/** `seconds`: since a driver was found. */
export function dispatchedTitle(seconds: number) {
  if (seconds < 3) return '기사님이 배정되었어요!';
  return seconds < 5 ? '기사님이 출발했어요!' : '기사님이 이동하고 있어요!';
}

/** The label of the arrival's marker. `seconds`: the rest of the drive. */
export function remainingTimeText(seconds = 0) {
  if (seconds <= 0) return '계산중..';
  if (seconds <= 60) return '곧 도착';
  const minutes = Math.floor(seconds / 60);
  if (minutes < 60) return `${minutes}분 남음`;
  return `${Math.floor(minutes / 60)}시간 ${String(minutes % 60).padStart(2, '0')}분 남음`;
}
