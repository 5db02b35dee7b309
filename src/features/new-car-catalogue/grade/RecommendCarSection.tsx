import { useQuery } from '@tanstack/react-query';
import { recommendCarQuery } from '@/api/queries/newCar';
import type { Id } from '@/api/rest/newCar.types';
import { KVDivider } from '@/design-system/KVDivider';
import { KVStyles } from '@/design-system/scaling';
import { SectionLayout, selectModelToCarCardProps } from '@/design-system/ui-kit';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { CarCardRow } from '../car/CarCardRow';
import { openGrade } from '../car/openGrade';

const sheet = () => ({
  section: { paddingTop: KVStyles().adjustScale(16), paddingBottom: KVStyles().adjustScale(32) },
});

/** Popular cars that cost about as much. Without any there is nothing. */
export function RecommendCarSection({ brandId, gradeId }: { brandId: Id; gradeId: Id }) {
  const { styles } = useResponsiveStyle(sheet);
  const { data = [] } = useQuery(recommendCarQuery.getRecommendList({ gradeId: Number(gradeId) }));
  if (data.length === 0) return null;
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
        <CarCardRow cars={selectModelToCarCardProps(data)} onPressItem={openGrade({ brandId: Number(brandId) })} />
      </SectionLayout>
    </>
  );
}
