import type { MyCar } from '@/api/rest/driver.types';
import { createOverlayHost } from '@/core/overlayHost';
import { useOverlayItem } from '@/design-system/overlay/useOverlayItem';
import { DrivingLogGuideBottomSheet } from './DrivingLogGuideBottomSheet';

const host = createOverlayHost<{ car?: MyCar }>();

/** Invites the user to enter a car's first reading. `DrivingLogGuideModal.open` shows it. */
export function DrivingLogGuideModal() {
  const { item, hide } = useOverlayItem(host);
  return <DrivingLogGuideBottomSheet isVisible={item !== undefined} car={item?.car} onClose={hide} />;
}

/** Without `car` it is about the main car. */
DrivingLogGuideModal.open = (car?: MyCar) => host.open({ car });
