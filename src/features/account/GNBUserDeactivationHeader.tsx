import { KVNavigationHeader, type KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';

/** The header of all steps in deleting an account; so far it is the usual one. */
export const GNBUserDeactivationHeader = (props: KVNavigationHeaderProps) => <KVNavigationHeader {...props} />;
