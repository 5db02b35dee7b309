import type { StoredReading } from './seed';

export function addReading(readings: StoredReading[], values: Omit<StoredReading, 'id'>): StoredReading {
  const reading = { id: Math.max(30_000, ...readings.map(({ id }) => id)) + 1, ...values };
  readings.push(reading);
  return reading;
}
