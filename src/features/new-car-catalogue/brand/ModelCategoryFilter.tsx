import { useQuery } from '@tanstack/react-query';
import { type RefObject, useLayoutEffect, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { carQuery } from '@/api/queries/cars';
import { DEFAULT_FILTER } from '@/core/constants/codes';
import { FilterItem } from '@/design-system/FilterItem';
import { LoadErrorLine } from '@/design-system/LoadError';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { type CategoryChip, type ModelListFilter, selectCategoryToFilter } from './modelFilter';

type Props = {
  brandId: number;
  /** The chosen chip itself, not its id. */
  selectedId: CategoryChip;
  onSelect: (filter: Pick<ModelListFilter, 'category'>) => unknown;
  /** The chips stand at the top of the window, below the status bar. */
  isSticky: boolean;
  /** The page's header is shown: sticky chips stand below it. */
  hasHeader: boolean;
  /** How far the chips are scrolled sideways, shared by the row in the page and the sticky one. */
  offset: RefObject<number>;
};

/** In design points. */
export const CATEGORY_FILTER_HEIGHT = 56;

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    row: {
      alignItems: 'center',
      height: adjustScale(CATEGORY_FILTER_HEIGHT),
      paddingLeft: basePadding,
      paddingRight: adjustScale(12),
    },
  }) as const;

export function ModelCategoryFilter({ brandId, selectedId, onSelect, isSticky, hasHeader, offset }: Props) {
  const { styles, navigationHeaderHeight, gray700, white } = useResponsiveStyle(createStyles);
  const { top } = useSafeAreaInsets();
  const { data, isLoadingError, refetch } = useQuery({
    ...carQuery.getBrandCategoryList({ brandId }),
    select: selectCategoryToFilter,
  });
  const scrollRef = useRef<ScrollView>(null);
  const selectedStyle = { backgroundColor: gray700, borderColor: gray700 };
  // The row in the page and the sticky one replace each other: both must show the same chips.
  useLayoutEffect(() => scrollRef.current?.scrollTo({ x: offset.current, animated: false }));
  const roomAbove = top + (hasHeader ? navigationHeaderHeight : 0);
  return (
    <View style={{ backgroundColor: white, paddingTop: isSticky ? roomAbove : 0 }}>
      <ScrollView
        ref={scrollRef}
        horizontal
        scrollsToTop={false}
        alwaysBounceHorizontal={false}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          offset.current = nativeEvent.contentOffset.x;
        }}
        contentContainerStyle={styles.row}
      >
        {(data ? [DEFAULT_FILTER, ...data] : [DEFAULT_FILTER]).map((chip) => (
          <FilterItem
            key={chip.id}
            type="borderless"
            item={chip}
            selected={chip.id === selectedId.id}
            selectedItemStyle={selectedStyle}
            onPress={(category) => onSelect({ category })}
          />
        ))}
        {isLoadingError && <LoadErrorLine errorSubject="차종을" onRetry={refetch} />}
      </ScrollView>
    </View>
  );
}
