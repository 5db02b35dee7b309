import { goBack } from '@/core/navigation';
import { MapHeaderButton } from '../search/MapHeaderButton';
import { SearchNearbyServiceHeader } from '../search/SearchNearbyServiceHeader';
import type { SnapRule } from '../sheet/snaps';
import { useSnaps } from '../sheet/useSnaps';
import { ServiceDetailBottomSheet, type ServiceDetailProps } from './ServiceDetailBottomSheet';

/** The sheet's lowest height, in design points. */
const COLLAPSED_HEIGHT = 146;

export const DETAIL_SNAPS: SnapRule = {
  threshold: 60,
  to: {
    // At full height a drag scrolls the content, not the sheet.
    full: ['full', 'full', 'full', 'full'],
    middle: ['collapsed', 'middle', 'middle', 'full'],
    collapsed: ['collapsed', 'collapsed', 'collapsed', 'middle'],
  },
};

/** The details of one place over the map. The arrow leads back to the list, the cross closes the screen. */
export function ServiceDetail({ onBack, ...sheetProps }: Omit<ServiceDetailProps, 'snaps'> & { onBack: () => void }) {
  const snaps = useSnaps(COLLAPSED_HEIGHT, DETAIL_SNAPS);
  const { isFull } = snaps;
  return (
    <>
      <ServiceDetailBottomSheet {...sheetProps} snaps={snaps} />
      <SearchNearbyServiceHeader
        title={isFull ? sheetProps.selection.place.name : undefined}
        isOnMap={!isFull}
        onPress={onBack}
      >
        <MapHeaderButton icon="icon-close-24" label="닫기" isOnMap={!isFull} onPress={goBack} />
      </SearchNearbyServiceHeader>
    </>
  );
}
