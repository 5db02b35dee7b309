import { useState } from 'react';
import { ScrollView } from 'react-native';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { FilterBottomSheet } from './FilterBottomSheet';
import { chipTitle } from './filters';
import { type FilterType, hasOptions, NEARBY_SERVICE_FILTER_LIST } from './filterTable';
import { ServiceFilterItem } from './ServiceFilterItem';
import type { FilterState } from './useServiceFilters';

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    row: { height: adjustScale(60), paddingLeft: basePadding },
    chips: { alignItems: 'center', gap: adjustScale(4), paddingRight: basePadding },
  }) as const;

type Props = { category: NearbyServiceCategory; filterState: FilterState };

/** The number of active filters, and a chip for each filter of the category. */
export function ServiceFilter({ category, filterState: { filters, apply, toggleSwitch } }: Props) {
  /** The filter whose options are in the sheet. Until the first press the sheet is closed, and any filter will do. */
  const [sheetFilter, setSheetFilter] = useState<FilterType>('brand');
  const { sheet: optionsSheet, openSheet, slideOut } = useBottomSheet();
  const handlePress = (type: FilterType) => {
    if (!hasOptions(type)) return toggleSwitch(type);
    setSheetFilter(type);
    openSheet();
  };
  const { styles, green500 } = useResponsiveStyle(createStyles);
  const chips = NEARBY_SERVICE_FILTER_LIST[category];
  const activeCount = chips.filter(({ type }) => filters[type]).length;
  return (
    <RowView justifyContent="flex-start" gap={12} style={styles.row}>
      <RowView gap={4}>
        <KVIcon icon="icon-filter-16" size={16} />
        <KVText b5>필터</KVText>
        {activeCount > 0 && (
          <KVText b5 weight="600" color={green500}>
            {activeCount}
          </KVText>
        )}
      </RowView>
      <ScrollView
        horizontal
        scrollsToTop={false}
        bounces={false}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.chips}
      >
        {chips.map((chip) => (
          <ServiceFilterItem
            key={chip.type}
            title={chipTitle(chip, filters)}
            hasIcon={hasOptions(chip.type)}
            isActive={!!filters[chip.type]}
            onPress={() => handlePress(chip.type)}
          />
        ))}
      </ScrollView>
      <FilterBottomSheet
        sheet={optionsSheet}
        type={sheetFilter}
        applied={filters[sheetFilter]}
        onApply={(selectedOptions) => {
          apply(sheetFilter, selectedOptions);
          slideOut();
        }}
      />
    </RowView>
  );
}
