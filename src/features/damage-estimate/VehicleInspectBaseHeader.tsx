import { closeAllScreens } from '@/core/navigation';
import { KVNavigationHeader, type KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';
import { KVNavigationToTopButton } from '@/design-system/KVNavigationToTopButton';

/** A header with an X that closes all screens above the tabs. */
export const VehicleInspectBaseHeader = (props: KVNavigationHeaderProps) => (
  <KVNavigationHeader {...props} rightComponent={<KVNavigationToTopButton onPress={closeAllScreens} />} />
);
