import { useState } from 'react';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import type { VehicleBrand } from '@/api/rest/vehicle.types';
import { pictureUrl } from '@/core/pictureUrl';
import { KVDivider } from '@/design-system/KVDivider';
import { ListBaseFilter } from '@/design-system/ListBaseFilter';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { CatalogueList } from './CatalogueList';
import { SearchField } from './SearchField';
import { useCatalogueSearch } from './useCatalogueSearch';
import { useSlidingPanel } from './useSlidingPanel';

/** The chips above the list. `cho`: the service's code for a brand's origin; a chip without it shows all brands. */
const FILTERS = [
  { id: 'entire', title: '전체' },
  { id: 'imported', title: '수입차', cho: 2 },
  { id: 'domestic', title: '국산차', cho: 1 },
];

type Props = {
  brands: readonly VehicleBrand[];
  hasSearchInput?: boolean;
  hasFilterLabel?: boolean;
  placeholder?: string;
  selected?: VehicleBrand;
  onPress: (brand: VehicleBrand) => unknown;
};

const createStyles = ({ adjustScale, white }: StyleValues) =>
  ({
    ground: { flex: 1, overflow: 'hidden' },
    panel: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: white },
    chips: { paddingVertical: adjustScale(12) },
    /**
     * The room above the list while the search field has the focus. The panel then holds only the field and the line
     * below it, and does not slide.
     */
    searchRoom: { height: adjustScale(65) },
  }) as const;

const logoOf = ({ logoImage }: VehicleBrand) => pictureUrl(logoImage);

/** A list of brands to choose from. The search covers all brands, whatever chip is chosen. */
export function CommonCarBrandList(props: Props) {
  const { brands, hasSearchInput = false, hasFilterLabel = false, placeholder, selected, onPress } = props;
  const { styles } = useResponsiveStyle(createStyles);
  const [filter, setFilter] = useState(FILTERS[0]);
  const filteredBrands = filter?.cho ? brands.filter(({ cho }) => cho === filter.cho) : brands;
  const { text, hasFocus, list, field } = useCatalogueSearch(brands, filteredBrands);
  const { panelStyle, roomStyle, onLayout, ...scrolling } = useSlidingPanel(hasFocus);
  return (
    <View style={styles.ground}>
      <CatalogueList
        {...list}
        {...scrolling}
        selected={selected}
        logoOf={logoOf}
        onPress={onPress}
        topSpace={hasFocus ? <View style={styles.searchRoom} /> : <Animated.View style={roomStyle} />}
      />
      <Animated.View onLayout={onLayout} style={[styles.panel, panelStyle]}>
        {hasSearchInput && <SearchField {...field} placeholder={placeholder} />}
        {(hasFocus || text !== '') && <KVDivider size={1} />}
        {hasFilterLabel && !hasFocus && text === '' && (
          <ListBaseFilter items={FILTERS} selectedId={filter?.id} onItemPress={setFilter} wrapperStyle={styles.chips} />
        )}
      </Animated.View>
    </View>
  );
}
