import { addCommas } from '@/core/format';
import { formatMoneyToHundredMillion } from '@/design-system/ui-kit';

/** 20,000 km becomes 2만km. What the short form would cut stands in full. */
export const distanceText = (km: number) => `${km % 10_000 ? addCommas(km) : formatMoneyToHundredMillion(km)}km`;
