import { useState } from 'react';
import { addCommas } from '@/core/format';
import type { InspectionCycles } from './inspectionApi';

const MAX_DISTANCE_DIGITS = 7;
const MAX_MONTH_DIGITS = 2;

const digits = (text: string, most: number) => text.replace(/\D/g, '').slice(0, most);

/** What is typed of an item; what was not touched follows the stored one. */
export function useInspectionForm(stored?: InspectionCycles) {
  const [typed, setTyped] = useState<{ name?: string; distance?: string; months?: string }>({});
  const change = (more: typeof typed) => setTyped((before) => ({ ...before, ...more }));
  const name = typed.name ?? stored?.name ?? '';
  const distance = typed.distance ?? (stored ? String(stored.replacementCycleForDistance) : '');
  const months = typed.months ?? (stored ? String(stored.replacementCycleForPeriod) : '');
  const item: InspectionCycles = {
    name,
    replacementCycleForDistance: Number(distance),
    replacementCycleForPeriod: Number(months),
  };
  return {
    item,
    isValid: name !== '' && item.replacementCycleForDistance > 0,
    name,
    distance: distance && addCommas(distance),
    months,
    changeName: (text: string) => change({ name: text }),
    changeDistance: (text: string) => change({ distance: digits(text, MAX_DISTANCE_DIGITS) }),
    changeMonths: (text: string) => change({ months: digits(text, MAX_MONTH_DIGITS) }),
  };
}
