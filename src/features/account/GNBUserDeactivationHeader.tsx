import { KVNavigationHeader, type KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';

export const GNBUserDeactivationHeader = (props: KVNavigationHeaderProps) => <KVNavigationHeader {...props} />;
