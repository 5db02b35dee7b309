import { useQuery } from '@tanstack/react-query';
import { ScrollView, View } from 'react-native';
import { push } from '@/core/navigation';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { LoadErrorLine } from '@/design-system/LoadError';
import { Loading } from '@/design-system/Loading';
import { SectionLayout } from '@/design-system/ui-kit';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { type BrandContentsItem, contentsQuery } from './brandApi';

const createStyles = ({ adjustScale, basePadding, black50 }: StyleValues) =>
  ({
    section: { paddingTop: adjustScale(16), paddingBottom: adjustScale(24) },
    row: { gap: adjustScale(12), paddingHorizontal: basePadding },
    card: { width: adjustScale(316), gap: adjustScale(8) },
    picture: { height: adjustScale(178), borderRadius: adjustScale(12) },
    label: {
      position: 'absolute',
      top: adjustScale(12),
      left: adjustScale(12),
      paddingHorizontal: adjustScale(8),
      paddingVertical: adjustScale(3),
      borderRadius: adjustScale(4),
      backgroundColor: black50,
    },
    waiting: { minHeight: adjustScale(210) },
    failure: { paddingHorizontal: basePadding },
  }) as const;

function Article({ id, category, thumbnail, title }: BrandContentsItem) {
  const { styles, white } = useResponsiveStyle(createStyles);
  return (
    <KVPressable onPress={() => push('ContentsDetailHtml', { id })} style={styles.card}>
      <View>
        <KVImage uri={thumbnail} fullWidth style={styles.picture} />
        <View style={styles.label}>
          <KVText dt1 weight="600" color={white}>
            {category}
          </KVText>
        </View>
      </View>
      <KVText b4 weight="600" numberOfLines={1} ellipsizeMode="tail">
        {title}
      </KVText>
    </KVPressable>
  );
}

/** The newest magazine articles about the brand. */
export function BrandContentsSection({ brandId, brandName }: { brandId: number; brandName?: string }) {
  const { styles } = useResponsiveStyle(createStyles);
  const { data, isLoadingError, refetch } = useQuery(
    contentsQuery.getContentsList({ brandId, type: 'magazine', size: 5 }),
  );
  return (
    <SectionLayout
      title={brandName ? `${brandName}의 새로운 소식` : '새로운 소식'}
      hasBasePadding={false}
      hasTitleHorizontalPadding
      containerStyle={styles.section}
    >
      {isLoadingError && <LoadErrorLine errorSubject="소식을" onRetry={refetch} style={styles.failure} />}
      {!data && !isLoadingError && <Loading size={32} style={styles.waiting} />}
      {data && (
        <ScrollView
          horizontal
          scrollsToTop={false}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.row}
        >
          {data.data.map((article) => (
            <Article key={article.id} {...article} />
          ))}
        </ScrollView>
      )}
    </SectionLayout>
  );
}
