import { useRef, useState } from 'react';
import { type BottomSheetHandle, KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVButton } from '@/design-system/KVButton';
import { KVStyles } from '@/design-system/scaling';
import { FilterMenu } from './FilterMenu';
import { toggled } from './filters';
import type { FilterType, NearbyServiceFilterItem } from './filterTable';
import { ServiceCenterBrandMenu } from './ServiceCenterBrandMenu';

type Props = {
  type: FilterType;
  /** What is in force. */
  applied?: readonly NearbyServiceFilterItem[];
  onApply: (chosen: readonly NearbyServiceFilterItem[]) => unknown;
  /** The sheet has slid out. */
  onClose: () => void;
};

/** The options of one filter. What is ticked counts when it is applied; closed otherwise, all stays as it was. */
export function FilterBottomSheet({ type, applied = [], onApply, onClose }: Props) {
  const sheet = useRef<BottomSheetHandle>(null);
  const [chosen, setChosen] = useState(applied);
  const { adjustScale, basePadding } = KVStyles();
  const menu = {
    selectFilterItem: chosen,
    onPressItem: (option: NearbyServiceFilterItem) => setChosen((before) => toggled(before, option)),
  };
  return (
    <KVBottomSheet ref={sheet} visible type="accordion" canCloseBackdropPress onClose={onClose}>
      {type === 'serviceCenterBrand' ? <ServiceCenterBrandMenu {...menu} /> : <FilterMenu {...menu} type={type} />}
      <KVButton
        size="padding-width"
        text="필터 적용하기"
        onPress={() => {
          onApply(chosen);
          sheet.current?.close();
        }}
        containerStyle={{ paddingHorizontal: basePadding, paddingVertical: adjustScale(12) }}
      />
    </KVBottomSheet>
  );
}
