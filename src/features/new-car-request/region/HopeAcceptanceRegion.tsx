import { KVDropDown } from '@/design-system/KVDropDown';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { AcceptanceRegionBottomSheet } from './AcceptanceRegionBottomSheet';
import { type AcceptanceRegion, regionName } from './location';

type Props = { hopeAcceptanceRegion?: AcceptanceRegion; onSelect: (region: AcceptanceRegion) => unknown };

/** The field for the region where the buyer takes the car over. */
export function HopeAcceptanceRegion({ hopeAcceptanceRegion: region, onSelect }: Props) {
  const { isVisible, openSheet, closeSheet } = useBottomSheet();
  return (
    <>
      <KVDropDown
        label="인수정보"
        isRequired
        placeholder="희망 인수지역 선택"
        value={region && regionName(region)}
        onPress={openSheet}
      />
      <AcceptanceRegionBottomSheet
        visible={isVisible}
        selectedRegion={region}
        onSelect={onSelect}
        onClose={closeSheet}
      />
    </>
  );
}
