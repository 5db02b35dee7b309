import { now } from '@/core/clock';

/** In milliseconds. */
const KOREAN_TIME_OFFSET = 9 * 60 * 60 * 1000;

/** The chauffeur's server writes times in UTC and leaves the zone out. */
export const serverNow = () => now().toISOString().slice(0, 19);

/**
 * The server's time as clocks in Korea show it, wherever the phone is: `date` "24. 5. 02", `time` "00:30", `dateTime`
 * "24. 5. 02. 00:30". All three are empty without a server's time.
 */
export function koreanTime(serverTime?: string | null) {
  const milliseconds = Date.parse(`${serverTime}Z`);
  if (Number.isNaN(milliseconds)) return { date: '', dateTime: '', time: '' };
  const [year = '', month, day, hour, minute] = new Date(milliseconds + KOREAN_TIME_OFFSET).toISOString().split(/\D/);
  const date = `${year.slice(2)}. ${Number(month)}. ${day}`;
  const time = `${hour}:${minute}`;
  return { date, dateTime: `${date}. ${time}`, time };
}
