import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';
import type { CarBrandDetail, CarGrade, CarModel } from '@/api/queries/cars.types';
import { useUser } from '@/core/atoms';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import { modelYearText } from '@/core/format';
import { returnTo } from '@/core/navigation';
import { useScreenStatus } from '@/core/useScreenStatus';
import { KVDivider } from '@/design-system/KVDivider';
import { KVIcon } from '@/design-system/KVIcon';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { LoadErrorLine } from '@/design-system/LoadError';
import { RowView } from '@/design-system/RowView';
import { carPriceText, RectangleTag } from '@/design-system/ui-kit';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { withSignIn } from '@/gates/withSignIn';
import type { GradeIds } from '../bookmark/bookmarkApi';
import { bookmarkQuery } from '../bookmark/bookmarkQuery';
import { useBookmarkStatus } from '../bookmark/useBookmarkStatus';

type Props = {
  /**
   * Enough for the bookmark and the brand's page while the records below are loading. 0 stands for an unknown id: an
   * unknown grade has no bookmark button.
   */
  ids: GradeIds;
  /** Passed only when the brand could not be loaded. */
  onRetryBrand?: () => unknown;
  brand?: Pick<CarBrandDetail, 'id' | 'name' | 'logoImgPath'>;
  model?: Pick<CarModel, 'id' | 'name' | 'category'>;
  grade?: Omit<CarGrade, 'fuelType'> & { fuelType?: string | null };
};

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    brand: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(8),
      minHeight: adjustScale(48),
      marginHorizontal: basePadding,
    },
    model: {
      flexDirection: 'row',
      alignItems: 'flex-start',
      gap: adjustScale(12),
      paddingTop: adjustScale(20),
      paddingHorizontal: basePadding,
    },
    names: { flex: 1, gap: adjustScale(2) },
    tags: { flexDirection: 'row', flexWrap: 'wrap', gap: adjustScale(4), paddingTop: adjustScale(8) },
    hiddenPrice: { opacity: 0 },
    price: { paddingHorizontal: basePadding, paddingTop: adjustScale(12), paddingBottom: adjustScale(20) },
  }) as const;

/** The grade's bookmark. The icon shows the state on the server; a tap waits until that state has loaded. */
function BookmarkButton({ ids }: Pick<Props, 'ids'>) {
  const { isSignedIn } = useUser();
  const { isStillOnTop } = useScreenStatus();
  const status = useQuery({ ...bookmarkQuery.getBookmarkStatus(ids), enabled: isSignedIn });
  const { toggle, addAfterSignIn } = useBookmarkStatus();
  const isMarked = status.data?.isMarked === true;
  const gradeId = Number(ids.gradeId);
  const changeMark = async () => {
    const { data } = status.data ? status : await status.refetch({ cancelRefetch: false });
    if (!isStillOnTop()) return undefined;
    return data ? toggle(gradeId, data.id) : dialogHost.open(DEFAULT_NETWORK_ERROR_PARAM);
  };
  return (
    <KVIconButton
      icon={isMarked ? 'icon-bookmark-fill' : 'icon-bookmark'}
      label="북마크"
      aria-selected={isMarked}
      onPress={isSignedIn ? changeMark : () => withSignIn(() => addAfterSignIn(gradeId))}
    />
  );
}

/** The car's brand, names, tags and price at the top of its pages. Each record may still be loading. */
export function ConsultingModelSection({ ids, onRetryBrand, brand, model, grade }: Props) {
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  const tags = [model?.category, grade?.fuelType].filter((tag) => !!tag);
  return (
    <View>
      {onRetryBrand ? (
        <LoadErrorLine errorSubject="브랜드 정보를" onRetry={onRetryBrand} style={styles.brand} />
      ) : (
        <KVPressable
          disabled={!Number(ids.brandId)}
          onPress={() => returnTo('CarBrandDetail', { id: ids.brandId, shouldScrollToTop: true })}
          style={styles.brand}
        >
          <KVIcon uri={brand?.logoImgPath} />
          <KVText b4 weight="600" containerStyle={{ flex: 1 }}>
            {brand?.name}
          </KVText>
          <KVIcon icon="icon-chevron-right-24" />
        </KVPressable>
      )}
      <KVDivider size={1} />
      <View style={styles.model}>
        <View style={styles.names}>
          <KVText b5 color={gray500}>
            {modelYearText(grade?.year)}
          </KVText>
          <KVText b2 weight="700">
            {model?.name}
          </KVText>
          <KVText b5>{grade?.name}</KVText>
          <View style={styles.tags}>
            {tags.map((tag) => (
              <RectangleTag key={tag} variant="mono">
                {tag}
              </RectangleTag>
            ))}
          </View>
        </View>
        {!!Number(ids.gradeId) && <BookmarkButton ids={ids} />}
      </View>
      <RowView
        justifyContent="flex-end"
        alignItems="baseline"
        gap={8}
        style={[styles.price, !grade && styles.hiddenPrice]}
      >
        <KVText b5 color={gray500}>
          차량가격
        </KVText>
        <KVText b2 weight="700">
          {grade && carPriceText(grade.price)}
        </KVText>
      </RowView>
    </View>
  );
}
