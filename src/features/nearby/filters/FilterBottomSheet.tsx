import { useState } from 'react';
import { KVBottomSheet, type KVBottomSheetProps } from '@/design-system/KVBottomSheet';
import { KVButton } from '@/design-system/KVButton';
import { useKVStyles } from '@/design-system/scaling';
import { FilterMenu } from './FilterMenu';
import { toggled } from './filters';
import type { FilterType, NearbyServiceFilterItem } from './filterTable';
import { ServiceCenterBrandMenu } from './ServiceCenterBrandMenu';

type OptionsProps = {
  type: FilterType;
  /** The options that are in force. */
  applied?: readonly NearbyServiceFilterItem[];
  onApply: (chosen: readonly NearbyServiceFilterItem[]) => unknown;
};

/** Ticks take effect with the button. Closing the sheet in another way drops them. */
function FilterOptions({ type, applied = [], onApply }: OptionsProps) {
  const [chosen, setChosen] = useState(applied);
  const { adjustScale, basePadding } = useKVStyles();
  const menu = {
    selectFilterItem: chosen,
    onPressItem: (option: NearbyServiceFilterItem) => setChosen((before) => toggled(before, option)),
  };
  return (
    <>
      {type === 'serviceCenterBrand' ? <ServiceCenterBrandMenu {...menu} /> : <FilterMenu {...menu} type={type} />}
      <KVButton
        size="padding-width"
        text="필터 적용하기"
        onPress={() => onApply(chosen)}
        containerStyle={{ paddingHorizontal: basePadding, paddingVertical: adjustScale(12) }}
      />
    </>
  );
}

/** The sheet with the options of a filter. */
export const FilterBottomSheet = ({ sheet, ...options }: OptionsProps & { sheet: KVBottomSheetProps }) => (
  <KVBottomSheet {...sheet} type="accordion" canCloseBackdropPress>
    <FilterOptions {...options} />
  </KVBottomSheet>
);
