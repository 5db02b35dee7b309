import { links } from '@/platform/links';
import { system } from '@/platform/system';

/** Opens the dialler on a number (iOS asks first); rejects where nothing can call. */
export const callToCompany = (number: string) => links.open(`${system.os === 'ios' ? 'telprompt' : 'tel'}:${number}`);
