import { addCommas } from '@/core/format';
import { formatMoneyToHundredMillion } from '@/design-system/ui-kit';

/** 20,000 km becomes "2만km". Distances that the short form would cut are written in full. */
export const distanceText = (km: number) => `${km % 10_000 ? addCommas(km) : formatMoneyToHundredMillion(km)}km`;
