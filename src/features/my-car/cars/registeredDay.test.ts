import { setTimeZone } from '../../../../test/timeZone';
import { beginningOf, registeredDay } from './registeredDay';

afterEach(() => setTimeZone('Asia/Seoul'));

test.each(['Asia/Seoul', 'Asia/Shanghai', 'Europe/London', 'America/Los_Angeles', 'Pacific/Auckland'])(
  'a car registered on 15 September in Korea is shown, and stored, with that day in %s',
  (zone) => {
    setTimeZone(zone);
    const stored = '2025-09-14T15:00:00.000Z';
    expect(beginningOf(new Date(2025, 8, 15)).toISOString()).toBe(stored);
    expect(beginningOf('20250915').toISOString()).toBe(stored);
    for (const moment of [stored, new Date(stored), '2025-09-15T00:00:00+09:00', '2025-09-15T00:00:00', '2025-09-15'])
      expect(registeredDay(moment).format('YYYY-MM-DD')).toBe('2025-09-15');
  },
);
