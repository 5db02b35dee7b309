import { useState } from 'react';
import { KVBottomSheet, type KVBottomSheetProps } from '@/design-system/KVBottomSheet';
import { KVButton } from '@/design-system/KVButton';
import { useKVStyles } from '@/design-system/scaling';
import { FilterMenu } from './FilterMenu';
import { toggleOption } from './filters';
import type { FilterType, NearbyServiceFilterItem } from './filterTable';
import { ServiceCenterBrandMenu } from './ServiceCenterBrandMenu';

type OptionsProps = {
  type: FilterType;
  /** The options by which the list is filtered now. */
  applied?: readonly NearbyServiceFilterItem[];
  onApply: (options: readonly NearbyServiceFilterItem[]) => unknown;
};

/** The options to tick, and the button that applies them. Closing the sheet in another way drops the ticks. */
function FilterOptions({ type, applied = [], onApply }: OptionsProps) {
  const [selectedOptions, setSelectedOptions] = useState(applied);
  const { adjustScale, basePadding } = useKVStyles();
  const menu = {
    selectFilterItem: selectedOptions,
    onPressItem: (option: NearbyServiceFilterItem) => setSelectedOptions((options) => toggleOption(options, option)),
  };
  return (
    <>
      {type === 'serviceCenterBrand' ? <ServiceCenterBrandMenu {...menu} /> : <FilterMenu {...menu} type={type} />}
      <KVButton
        size="padding-width"
        text="필터 적용하기"
        onPress={() => onApply(selectedOptions)}
        containerStyle={{ paddingHorizontal: basePadding, paddingVertical: adjustScale(12) }}
      />
    </>
  );
}

/** The sheet with the options of a filter. */
export const FilterBottomSheet = ({ sheet, ...options }: OptionsProps & { sheet: KVBottomSheetProps }) => (
  <KVBottomSheet {...sheet} label="필터" type="accordion" canCloseBackdropPress>
    <FilterOptions {...options} />
  </KVBottomSheet>
);
