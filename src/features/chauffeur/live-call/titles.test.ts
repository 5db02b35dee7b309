import { dispatchedTitle, remainingTimeText, waitingTitle } from './titles';

const searchingTitle = '열심히 기사님을 찾고 있어요';
const changePriceTitle = '요금을 변경하여 다시 호출해보세요';
const paymentTitle = '요금은 운행 후 자동으로 결제돼요';
test.each([
  [0, '기사님을 찾고 있어요'],
  [8, '기사님을 찾고 있어요'],
  [9, searchingTitle],
  [16, searchingTitle],
  [17, changePriceTitle],
  [25, paymentTitle],
  [32, paymentTitle],
  [33, searchingTitle],
  [41, changePriceTitle],
])('after %i seconds of waiting: %s', (seconds, title) => expect(waitingTitle(seconds)).toBe(title));

test.each([
  [2, '기사님이 배정되었어요!'],
  [3, '기사님이 출발했어요!'],
  [5, '기사님이 이동하고 있어요!'],
])('%i seconds after a driver was found: %s', (seconds, title) => expect(dispatchedTitle(seconds)).toBe(title));

test.each([
  [undefined, '계산중..'],
  [0, '계산중..'],
  [60, '곧 도착'],
  [61, '1분 남음'],
  [3599, '59분 남음'],
  [3600, '1시간 00분 남음'],
  [3725, '1시간 02분 남음'],
])('%s seconds to drive: %s', (seconds, label) => expect(remainingTimeText(seconds)).toBe(label));
