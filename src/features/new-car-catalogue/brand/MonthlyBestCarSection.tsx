import { useQuery } from '@tanstack/react-query';
import { LoadErrorLine } from '@/design-system/LoadError';
import { Loading } from '@/design-system/Loading';
import { SectionLayout, selectModelToCarCardProps } from '@/design-system/ui-kit';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { CarCardRow } from '../car/CarCardRow';
import { createGradeOpener } from '../car/createGradeOpener';
import { analyticalQuery } from './brandApi';

const createStyles = ({ adjustScale, basePadding }: StyleValues) => ({
  section: { paddingBottom: adjustScale(32) },
  waiting: { minHeight: adjustScale(248) },
  failure: { paddingHorizontal: basePadding },
});

/** The brand's best-selling cars, ranked. */
export function MonthlyBestCarSection({ brandId }: { brandId: number }) {
  const { styles } = useResponsiveStyle(createStyles);
  const { data, isLoadingError, refetch } = useQuery(analyticalQuery.getMonthlyBestList({ brandId }));
  return (
    <SectionLayout title="월간 베스트" hasBasePadding={false} hasTitleHorizontalPadding containerStyle={styles.section}>
      {isLoadingError && <LoadErrorLine errorSubject="월간 베스트를" onRetry={refetch} style={styles.failure} />}
      {!data && !isLoadingError && <Loading size={32} style={styles.waiting} />}
      {data && (
        <CarCardRow isRanked cars={selectModelToCarCardProps(data)} onPressItem={createGradeOpener({ brandId })} />
      )}
    </SectionLayout>
  );
}
