import { KVNavigationHeader, type KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';

/** The header of all steps in deleting an account. */
export const GNBUserDeactivationHeader = (props: KVNavigationHeaderProps) => <KVNavigationHeader {...props} />;
