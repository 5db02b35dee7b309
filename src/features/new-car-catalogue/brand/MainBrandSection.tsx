import { useQuery } from '@tanstack/react-query';
import { ScrollView } from 'react-native';
import { carQuery } from '@/api/queries/cars';
import { push } from '@/core/navigation';
import { LoadErrorLine } from '@/design-system/LoadError';
import { Loading } from '@/design-system/Loading';
import { SectionLayout } from '@/design-system/ui-kit';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { inTwoRows } from '../inTwoRows';
import { BrandList } from './BrandList';

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    section: { paddingTop: adjustScale(20) },
    rows: {
      flexDirection: 'column',
      gap: adjustScale(20),
      paddingHorizontal: basePadding,
      // Room for the badge above a tile of the first row.
      paddingVertical: adjustScale(12),
    },
    waiting: { minHeight: adjustScale(224) },
    failure: { paddingHorizontal: basePadding },
  }) as const;

const openBrand = (id: number) => push('CarBrandDetail', { id });

/** All brands, in two rows that scroll together. */
export function MainBrandSection() {
  const { styles } = useResponsiveStyle(createStyles);
  const { data, isLoadingError, refetch } = useQuery(carQuery.getBrandList());
  const rows = data && inTwoRows(data);
  return (
    <SectionLayout
      title="브랜드 전문관"
      hasBasePadding={false}
      hasTitleHorizontalPadding
      containerStyle={styles.section}
    >
      {isLoadingError && <LoadErrorLine errorSubject="브랜드를" onRetry={refetch} style={styles.failure} />}
      {!rows && !isLoadingError && <Loading size={32} style={styles.waiting} />}
      {rows && (
        <ScrollView
          horizontal
          scrollsToTop={false}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.rows}
        >
          <BrandList itemList={rows[0]} onPressItem={openBrand} />
          <BrandList itemList={rows[1]} onPressItem={openBrand} />
        </ScrollView>
      )}
    </SectionLayout>
  );
}
