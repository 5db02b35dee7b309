import { addCommas } from '@/core/format';
import type { InspectionItemDetail, InspectionListEntry, InspectionStatusDto } from './inspectionApi';

/** Days as months. Right after a maintenance the calendar's days may round to more months than the cycle has. */
export const monthsLeft = (days: number, cycleMonths: number) =>
  Math.min(Math.round(days / 30), cycleMonths || Infinity);
export const formatKm = (distance: number) => `${addCommas(distance)}km`;

/** What is left of each cycle, as "1,200km" and "3개월", below zero once the item is overdue; `undefined` if unknown. */
export function remainingTexts({ inspectionItemDto: item, inspectionStatusDto }: InspectionListEntry) {
  const { remainingDistance, remainingDay } = inspectionStatusDto;
  return {
    distance: typeof remainingDistance === 'number' ? formatKm(remainingDistance) : undefined,
    period:
      typeof remainingDay === 'number' ? `${monthsLeft(remainingDay, item.replacementCycleForPeriod)}개월` : undefined,
  };
}

/** The progress in percent of the item's cycle that will end first. */
export const progressOf = ({ remainingDayPercent, remainingDistancePercent }: InspectionStatusDto) =>
  Math.max(remainingDayPercent ?? 0, remainingDistancePercent ?? 0);

/** The status of the item's cycle that will end first. */
export function statusOf({ distanceInspectionStatusDto, periodInspectionStatusDto }: InspectionItemDetail) {
  const isDistance = (distanceInspectionStatusDto?.percent ?? 0) >= (periodInspectionStatusDto?.percent ?? 0);
  const cycle = (isDistance && distanceInspectionStatusDto) || periodInspectionStatusDto;
  return cycle?.inspectionStatus;
}

/** The advice about a built-in item, in the server's order; empty when the description is not the expected JSON. */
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
