import { useQuery } from '@tanstack/react-query';
import { useUser } from '@/core/atoms';
import { push } from '@/core/navigation';
import { useRefetchOnFocus } from '@/core/useRefetchOnFocus';
import { LoadErrorLine } from '@/design-system/LoadError';
import { SectionLayout, selectModelToCarCardProps } from '@/design-system/ui-kit';
import type { CarCardItem } from '@/design-system/ui-kit/CarCard';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { CarCardRow } from '../car/CarCardRow';
import { bookmarkQuery } from './bookmarkQuery';

const MAX_CAR_COUNT = 5;

const createStyles = ({ adjustScale, basePadding }: StyleValues) => ({
  section: { paddingBottom: adjustScale(32) },
  failure: { paddingHorizontal: basePadding },
});

const openCar = ({ carIds: { brandId, modelId, gradeId } = {} }: CarCardItem) =>
  brandId && modelId && gradeId && push('CarGradeDetail', { brandId, modelId, gradeId });

/** The user's newest bookmarks; without any there is no section. */
export function MainBookmarkSection() {
  const { styles } = useResponsiveStyle(createStyles);
  const { isSignedIn } = useUser();
  const list = useQuery({ ...bookmarkQuery.getBookmarkList(), enabled: isSignedIn });
  useRefetchOnFocus(list, isSignedIn);
  const { data, isLoadingError, refetch } = list;
  if (!isSignedIn || !(data?.length || isLoadingError)) return null;
  return (
    <SectionLayout
      title="북마크한 차량"
      onPressMore={isLoadingError ? undefined : () => push('BookmarkList')}
      hasBasePadding={false}
      hasTitleHorizontalPadding
      containerStyle={styles.section}
    >
      {data ? (
        <CarCardRow cars={selectModelToCarCardProps(data.slice(0, MAX_CAR_COUNT))} onPressItem={openCar} />
      ) : (
        <LoadErrorLine errorSubject="북마크를" onRetry={refetch} style={styles.failure} />
      )}
    </SectionLayout>
  );
}
