import { KVNavigationHeader, type KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';
import { KVNavigationToTopButton } from '@/design-system/KVNavigationToTopButton';
import { resetRoutesToTop } from '@/gates/resets';

export const VehicleInspectBaseHeader = (props: KVNavigationHeaderProps) => (
  <KVNavigationHeader {...props} rightComponent={<KVNavigationToTopButton onPress={() => resetRoutesToTop()} />} />
);
