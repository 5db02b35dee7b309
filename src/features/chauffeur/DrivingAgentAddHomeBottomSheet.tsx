import { createOverlayHost } from '@/core/overlayHost';
import { useOverlayItem } from '@/design-system/overlay/useOverlayItem';
import { AddHomeSheet } from './arrival/AddHomeSheet';
import type { DrivingAgentLocation } from './places/drivingAgentLocation';

const host = createOverlayHost<DrivingAgentLocation>();

/** Offers to save the place of arrival as home. Mounted once; `DrivingAgentAddHomeBottomSheet.open` shows it. */
export function DrivingAgentAddHomeBottomSheet() {
  const { id, item, hide } = useOverlayItem(host);
  return item ? <AddHomeSheet key={id} place={item} onClose={hide} /> : null;
}

DrivingAgentAddHomeBottomSheet.open = host.open;
