import { FlatList } from 'react-native';
import { BASE_BANNER_ASPECT_RATIO } from '@/core/constants/layout';
import type { ScreenProps } from '@/core/navigation';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { QueryView } from '@/design-system/QueryView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { withTargets } from '../banners/bannerTarget';
import { KVBaseBanner } from '../banners/KVBaseBanner';
import { useBanner } from '../banners/useBanner';
import { useBannerNavigation } from '../banners/useBannerNavigation';
import { BANNER_TYPE } from '../banners/useBanners';

const createStyles = ({ basePadding, adjustScale }: StyleValues) => ({
  list: { flexGrow: 1, padding: basePadding, gap: adjustScale(16) },
});

/** The list of events: the banners in the route's parameters, or else those that the service keeps for this page. */
export default function EventScreen({ route }: ScreenProps<'Event'>) {
  const banners = useBanner({ funnel: BANNER_TYPE.life });
  const { bannerNavigate } = useBannerNavigation('life');
  const { styles, bannerWidth } = useResponsiveStyle(createStyles);
  const callerBanners = route.params?.banners;
  return (
    <SubScreenView>
      <QueryView
        query={callerBanners ? { ...banners, data: withTargets(callerBanners) } : banners}
        errorSubject="이벤트를"
      >
        {(events) => (
          <FlatList
            data={events}
            keyExtractor={({ id }) => String(id)}
            contentContainerStyle={styles.list}
            ListEmptyComponent={
              <KVEmptyContents
                emptyDescription="진행 중인 이벤트가 없어요"
                style={{ backgroundColor: 'transparent' }}
              />
            }
            renderItem={({ item }) => (
              <KVBaseBanner
                banner={item}
                width={bannerWidth}
                aspectRatio={BASE_BANNER_ASPECT_RATIO}
                bannerRadius={12}
                onBannerPress={bannerNavigate}
              />
            )}
          />
        )}
      </QueryView>
    </SubScreenView>
  );
}
