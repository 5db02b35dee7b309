import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KVDivider } from '@/design-system/KVDivider';
import { LoadErrorLine } from '@/design-system/LoadError';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { KVRollingBanner, useBanners } from '@/features/menu/public';
import { ContentsList } from './cards/ContentsList';
import { ContentsListSectionHeader } from './cards/ContentsListSectionHeader';
import { contentsQuery } from './contentsQuery';

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    container: { gap: adjustScale(24), paddingBottom: adjustScale(40) },
    failure: { paddingHorizontal: basePadding },
  }) as const;

type Props = {
  kind: 'tv' | 'magazine';
  /** The id of the content on the page, which the list leaves out. */
  id: number;
  horizontal?: boolean;
};

/** The end of a content's page: banners and the newest contents of the same kind. */
export function MoreContents({ kind, id, horizontal = false }: Props) {
  const { styles, bannerWidth } = useResponsiveStyle(createStyles);
  const { bottom } = useSafeAreaInsets();
  const { serviceBanner, bannerNavigate } = useBanners();
  const newestContents = useQuery(contentsQuery.newest(kind, id));
  return (
    <View style={[styles.container, { marginBottom: bottom }]}>
      <KVRollingBanner banners={serviceBanner} aspectRatio={4.9} width={bannerWidth} onBannerPress={bannerNavigate} />
      <KVDivider size={8} />
      <View>
        <ContentsListSectionHeader title="카브린의 다양한 콘텐츠" />
        {newestContents.isLoadingError ? (
          <LoadErrorLine errorSubject="콘텐츠를" onRetry={newestContents.refetch} style={styles.failure} />
        ) : (
          <ContentsList postData={newestContents.data} horizontal={horizontal} isScrollable={horizontal} />
        )}
      </View>
    </View>
  );
}
