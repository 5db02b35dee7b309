import { useQuery } from '@tanstack/react-query';
import { recommendCarQuery } from '@/api/queries/cars';
import type { Id } from '@/api/rest/newCar.types';
import { KVDivider } from '@/design-system/KVDivider';
import { LoadErrorLine } from '@/design-system/LoadError';
import { SectionLayout, selectModelToCarCardProps } from '@/design-system/ui-kit';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { CarCardRow } from '../car/CarCardRow';
import { createGradeOpener } from '../car/createGradeOpener';
import { useGradeRows } from './useGradeRows';

const createStyles = ({ adjustScale, basePadding }: StyleValues) => ({
  section: { paddingTop: adjustScale(16), paddingBottom: adjustScale(32) },
  failure: { paddingHorizontal: basePadding },
});

/** Popular cars that cost about as much, once all above them stands; without any there is no section. */
export function RecommendCarSection({ brandId, gradeId }: { brandId: Id; gradeId: Id }) {
  const { styles } = useResponsiveStyle(createStyles);
  const { data, isLoadingError, refetch } = useQuery(recommendCarQuery.getRecommendList({ gradeId: Number(gradeId) }));
  const { selectOptions } = useGradeRows(gradeId);
  if (!selectOptions || (!data?.length && !isLoadingError)) return null;
  return (
    <>
      <KVDivider size={8} />
      <SectionLayout
        title="추천 차량"
        description="비슷한 가격의 인기 차량이에요!"
        hasBasePadding={false}
        hasTitleHorizontalPadding
        containerStyle={styles.section}
      >
        {data ? (
          <CarCardRow
            cars={selectModelToCarCardProps(data)}
            onPressItem={createGradeOpener({ brandId: Number(brandId) })}
          />
        ) : (
          <LoadErrorLine errorSubject="추천 차량을" onRetry={refetch} style={styles.failure} />
        )}
      </SectionLayout>
    </>
  );
}
