import { hoursText } from './hours';

test.each([
  // A repair without any work shows no unit.
  [0, '0'],
  [2, '2시간'],
  [1.5, '1시간 30분'],
  [0.5, '0시간 30분'],
  [1.01, '1시간 1분'],
  [1.1, '1시간 6분'],
  [1.999, '2시간'],
])('%d hours are "%s"', (hours, text) => expect(hoursText(hours)).toBe(text));
