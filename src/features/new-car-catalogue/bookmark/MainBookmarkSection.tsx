import { useFocusEffect } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useCallback } from 'react';
import { useUser } from '@/core/atoms';
import { push } from '@/core/navigation';
import { NotLoadedLine } from '@/design-system/NotLoaded';
import { KVStyles } from '@/design-system/scaling';
import { SectionLayout, selectModelToCarCardProps } from '@/design-system/ui-kit';
import type { CarCardItem } from '@/design-system/ui-kit/CarCard';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { CarCardRow } from '../car/CarCardRow';
import { bookmarkQuery } from './bookmarkQuery';

const SHOWN = 5;

const sheet = () => {
  const { adjustScale, basePadding } = KVStyles();
  return { section: { paddingBottom: adjustScale(32) }, failure: { paddingHorizontal: basePadding } };
};

const open = ({ carIds: { brandId, modelId = 0, gradeId = 0 } = {} }: CarCardItem) =>
  brandId && push('CarGradeDetail', { brandId, modelId, gradeId });

/** The newest of the person's bookmarks; nothing for those who have none. */
export function MainBookmarkSection() {
  const { styles } = useResponsiveStyle(sheet);
  const { isSignedIn } = useUser();
  const { data = [], isLoadingError, refetch } = useQuery({ ...bookmarkQuery.getBookmarkList(), enabled: isSignedIn });
  // Other screens make and remove bookmarks.
  useFocusEffect(
    useCallback(() => {
      if (isSignedIn) void refetch({ cancelRefetch: false });
    }, [isSignedIn, refetch]),
  );
  if (!isSignedIn || (data.length === 0 && !isLoadingError)) return null;
  return (
    <SectionLayout
      title="북마크한 차량"
      onPressMore={isLoadingError ? undefined : () => push('BookmarkList')}
      hasBasePadding={false}
      hasTitleHorizontalPadding
      containerStyle={styles.section}
    >
      {isLoadingError ? (
        <NotLoadedLine what="북마크를" onRetry={refetch} style={styles.failure} />
      ) : (
        <CarCardRow cars={selectModelToCarCardProps(data.slice(0, SHOWN))} onPressItem={open} />
      )}
    </SectionLayout>
  );
}
