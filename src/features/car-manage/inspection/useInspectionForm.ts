import { useState } from 'react';
import { addCommas } from '@/core/format';
import type { InspectionCycles } from './inspectionApi';

/** The editor's fields. Those that the user has not touched follow the stored item. */
export function useInspectionForm(stored?: InspectionCycles) {
  const [typed, setTyped] = useState<{ name?: string; distance?: string; months?: string }>({});
  const change = (more: typeof typed) => setTyped((before) => ({ ...before, ...more }));
  const name = typed.name ?? stored?.name ?? '';
  const distance = typed.distance ?? (stored ? String(stored.replacementCycleForDistance) : '');
  const months = typed.months ?? (stored ? String(stored.replacementCycleForPeriod) : '');
  const item: InspectionCycles = {
    // Keyboards add a space after a suggested word.
    name: name.trim(),
    replacementCycleForDistance: Number(distance),
    replacementCycleForPeriod: Number(months),
  };
  return {
    item,
    isValid: item.name !== '' && item.replacementCycleForDistance > 0,
    name,
    distance: distance && addCommas(distance),
    months,
    changeName: (text: string) => change({ name: text }),
    changeDistance: (digits: string) => change({ distance: digits && String(Number(digits)) }),
    changeMonths: (digits: string) => change({ months: digits }),
  };
}
