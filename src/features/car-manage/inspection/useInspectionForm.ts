import { useState } from 'react';
import { addCommas } from '@/core/format';
import type { InspectionInput } from './inspectionApi';

/** The editor's fields. Those that the user has not touched follow the stored item. */
export function useInspectionForm(storedItem?: InspectionInput) {
  const [typedValues, setTypedValues] = useState<{ name?: string; distance?: string; months?: string }>({});
  const change = (newValues: typeof typedValues) =>
    setTypedValues((previousValues) => ({ ...previousValues, ...newValues }));
  const name = typedValues.name ?? storedItem?.name ?? '';
  const distance = typedValues.distance ?? (storedItem ? String(storedItem.replacementCycleForDistance) : '');
  const months = typedValues.months ?? (storedItem ? String(storedItem.replacementCycleForPeriod) : '');
  const item: InspectionInput = {
    // Keyboards add a space after a suggested word.
    name: name.trim(),
    replacementCycleForDistance: Number(distance),
    replacementCycleForPeriod: Number(months),
  };
  return {
    item,
    isValid: item.name !== '' && item.replacementCycleForDistance > 0,
    /** The user has entered only the months. */
    lacksDistance: item.replacementCycleForPeriod > 0 && item.replacementCycleForDistance === 0,
    name,
    distance: distance && addCommas(distance),
    months,
    changeName: (text: string) => change({ name: text }),
    changeDistance: (digits: string) => change({ distance: digits && String(Number(digits)) }),
    changeMonths: (digits: string) => change({ months: digits }),
  };
}
