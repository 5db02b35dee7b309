import { links } from '@/platform/links';
import { system } from '@/platform/system';

/** Opens the dialler with a number (iOS asks first). Rejects where the device cannot call. */
export const callToCompany = (number: string) => links.open(`${system.os === 'ios' ? 'telprompt' : 'tel'}:${number}`);
