import { useQuery } from '@tanstack/react-query';
import { useCallback, useEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { push, type ScreenProps } from '@/core/navigation';
import { KVDivider } from '@/design-system/KVDivider';
import { LoadErrorLine } from '@/design-system/LoadError';
import { Sections } from '@/design-system/Sections';
import { SubScreenView } from '@/design-system/SubScreenView';
import { FixedTransparentNavigation, useNavigateScrollTop } from '@/design-system/ui-kit';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { carDetailQuery } from '../car/carDetailQuery';
import { BenefitBanner } from '../special/BenefitBanner';
import { SPECIAL_BRAND_ID } from '../specialModel';
import { BrandContentsSection } from './BrandContentsSection';
import { BrandInfoSection } from './BrandInfoSection';
import { FilterModelListSection } from './FilterModelListSection';
import { ModelCategoryFilter } from './ModelCategoryFilter';
import { MonthlyBestCarSection } from './MonthlyBestCarSection';
import { FIRST_FILTER, type ModelListFilter } from './modelFilter';
import { useBrandScroll } from './useBrandScroll';

/** Id of a brand whose sales are not counted by month. */
const BRAND_WITHOUT_MONTHLY_BEST = 213;

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    header: { zIndex: 2 },
    chips: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
    failure: { paddingHorizontal: basePadding, paddingTop: adjustScale(16) },
  }) as const;

export default function BrandDetailScreen({ route, navigation }: ScreenProps<'CarBrandDetail'>) {
  const { id, shouldScrollToTop = false } = route.params;
  // The screen may be opened again for another brand. The key then gives it a new filter and its first position.
  return <BrandPage key={id} brandId={Number(id)} {...{ shouldScrollToTop, navigation }} />;
}

type Props = Pick<ScreenProps<'CarBrandDetail'>, 'navigation'> & { brandId: number; shouldScrollToTop: boolean };

function BrandPage({ brandId, shouldScrollToTop, navigation }: Props) {
  const { styles } = useResponsiveStyle(createStyles);
  const { data: brand, isLoadingError, refetch } = useQuery(carDetailQuery.getBrandDetail(brandId));
  const [filter, setFilter] = useState(FIRST_FILTER);
  const changeFilter = useCallback(
    (part: Partial<ModelListFilter>) => setFilter((previous) => ({ ...previous, ...part })),
    [],
  );
  const scroll = useBrandScroll();
  const { bottom } = useSafeAreaInsets();
  const { scrollViewRef } = useNavigateScrollTop(shouldScrollToTop);
  useEffect(() => {
    // Only once: when the user comes back from a model, the page keeps its position.
    if (shouldScrollToTop) navigation.setParams({ shouldScrollToTop: false });
  }, [shouldScrollToTop, navigation]);
  const { isSticky, hasHeader, isHeroVisible } = scroll;
  /** How far the chips are scrolled sideways. The row in the page and the sticky one share it, to show the same chips. */
  const chipsOffset = useRef(0);
  const chipProps = {
    brandId,
    hasHeader,
    selectedId: filter.category,
    onSelect: (part: Pick<ModelListFilter, 'category'>) => {
      changeFilter(part);
      scroll.scrollToFirstModel();
    },
    offset: chipsOffset,
  };
  return (
    <SubScreenView paddingDisabled>
      <ScrollView
        ref={(view) => {
          scroll.scrollRef.current = view;
          scrollViewRef.current = view;
        }}
        bounces={false}
        onScroll={scroll.onScroll}
        scrollEventThrottle={16}
        contentContainerStyle={{ paddingBottom: bottom }}
      >
        <View onLayout={scroll.onLayoutAbove}>
          <Sections>
            <BrandInfoSection {...scroll.heroProps} brand={brand} onPressModel={scroll.scrollToModels} />
            {isLoadingError && <LoadErrorLine errorSubject="브랜드 소개를" onRetry={refetch} style={styles.failure} />}
            <BrandContentsSection brandId={brandId} brandName={brand?.name} />
            {brandId === SPECIAL_BRAND_ID.INEOS && (
              <BenefitBanner
                message="즉시출고 상품으로 구매 시 혜택을 드려요!"
                onPress={() => push('GrenadierSpecial')}
              />
            )}
            {brandId !== BRAND_WITHOUT_MONTHLY_BEST && <MonthlyBestCarSection brandId={brandId} />}
          </Sections>
          <KVDivider size={8} />
        </View>
        <ModelCategoryFilter {...chipProps} isSticky={false} />
        <FilterModelListSection brandId={brandId} filter={filter} onSelectSort={changeFilter} />
      </ScrollView>
      {isSticky && (
        <View style={styles.chips}>
          <ModelCategoryFilter {...chipProps} isSticky />
        </View>
      )}
      {hasHeader && (
        <FixedTransparentNavigation
          navigation={navigation}
          color={isHeroVisible ? 'transparent' : undefined}
          iconColor={isHeroVisible ? 'white' : 'black'}
          containerStyle={styles.header}
        />
      )}
    </SubScreenView>
  );
}
