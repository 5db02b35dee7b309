import type { MyCar } from '@/api/rest/driver.types';
import { overlayHost } from '@/core/overlayHost';
import { useOpened } from '@/design-system/overlay/useOpened';
import { useCarUpkeep } from '../cars/useCarUpkeep';
import { DrivingLogGuideBottomSheet } from './DrivingLogGuideBottomSheet';

const host = overlayHost<{ car?: MyCar }>();

/** Invites to a car's first reading. Mounted once, for as long as the app runs; `DrivingLogGuideModal.open` reaches it. */
export function DrivingLogGuideModal() {
  useCarUpkeep();
  const { item, hide } = useOpened(host);
  return <DrivingLogGuideBottomSheet isVisible={item !== undefined} car={item?.car} onClose={hide} />;
}

/** About the main car unless another one is named. */
DrivingLogGuideModal.open = (car?: MyCar) => host.open({ car });
