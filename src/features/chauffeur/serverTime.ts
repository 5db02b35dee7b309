import { now } from '@/core/clock';

const KOREA = 9 * 60 * 60 * 1000;

/** The chauffeur's server writes times in UTC and leaves the zone out. */
export const serverNow = () => now().toISOString().slice(0, 19);

/** A server's time as the clocks in Korea show it, wherever the phone is; empty for a missing one. */
export function koreanTime(text?: string | null) {
  const time = Date.parse(`${text}Z`);
  if (Number.isNaN(time)) return { day: '', minute: '', clock: '' };
  const [year = '', month, date, hour, minute] = new Date(time + KOREA).toISOString().split(/\D/);
  const day = `${year.slice(2)}. ${Number(month)}. ${date}`;
  const clock = `${hour}:${minute}`;
  return { day, minute: `${day}. ${clock}`, clock };
}
