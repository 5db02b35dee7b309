import { addCommas } from '@/core/format';
import type { InspectionItemDetail, InspectionStatusDto } from './inspectionApi';

export const monthsOf = (days: number) => Math.round(days / 30);
export const km = (distance: number) => `${addCommas(distance)}km`;

/** What is left of a cycle, or how far it is overdue: "1,200km" and "남음", "1개월" and "지남". */
export const leftOf = (left: number, unit: 'km' | '개월') => ({
  amount: addCommas(Math.abs(left)) + unit,
  word: left < 0 ? '지남' : '남음',
});

/** How far the nearer of an item's two cycles has gone. */
export const progressOf = ({ remainingDayPercent, remainingDistancePercent }: InspectionStatusDto) =>
  Math.max(remainingDayPercent ?? 0, remainingDistancePercent ?? 0);

/** Of the cycle that counts: the one that has gone further. */
export function statusOf({ distanceInspectionStatusDto, periodInspectionStatusDto }: InspectionItemDetail) {
  const isDistance = (distanceInspectionStatusDto?.percent ?? 0) >= (periodInspectionStatusDto?.percent ?? 0);
  return ((isDistance && distanceInspectionStatusDto) || periodInspectionStatusDto)?.inspectionStatus;
}

/** A built-in item's advice, in the order in which the server wrote it; nothing where it is no such text. */
export function tipsOf(description?: string): string[] {
  try {
    const texts: unknown = JSON.parse(description ?? 'null');
    if (typeof texts !== 'object' || texts === null) return [];
    return Object.entries(texts).flatMap(([name, text]) =>
      ['reason', 'tip'].includes(name) && typeof text === 'string' ? [text] : [],
    );
  } catch {
    return [];
  }
}
