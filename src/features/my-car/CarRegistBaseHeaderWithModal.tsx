import { KVNavigationHeader, type KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';

export const CarRegistBaseHeaderWithModal = (props: KVNavigationHeaderProps) => <KVNavigationHeader {...props} />;
