import { memo } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { push } from '@/core/navigation';
import { KVText } from '@/design-system/KVText';
import { LoadErrorLine } from '@/design-system/LoadError';
import { QueryView } from '@/design-system/QueryView';
import { RowView } from '@/design-system/RowView';
import { CarCardList } from '@/design-system/ui-kit';
import type { CarCardItem } from '@/design-system/ui-kit/CarCard';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { WaitingRows } from '@/design-system/WaitingRows';
import { CATEGORY_FILTER_HEIGHT } from './ModelCategoryFilter';
import { ModelSortButton } from './ModelSortButton';
import { type ModelListFilter, selectModelListToCarListItem } from './modelFilter';
import { useBrandModels } from './useBrandModels';

type Props = {
  brandId: number;
  filter: ModelListFilter;
  onSelectSort: (filter: Pick<ModelListFilter, 'sort'>) => unknown;
};

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    head: { paddingHorizontal: basePadding, paddingBottom: adjustScale(16) },
    models: { minHeight: adjustScale(280) },
    more: { padding: basePadding, alignItems: 'center' },
  }) as const;

/** The brand's models in the chosen category, in two columns. Not drawn again when only the page around it changes. */
export const FilterModelListSection = memo(function FilterModelListSection({ brandId, filter, onSelectSort }: Props) {
  const { styles, windowHeight, adjustScale } = useResponsiveStyle(createStyles);
  const { top } = useSafeAreaInsets();
  const models = useBrandModels(brandId, filter);
  const { rows } = models;
  const openModel = ({ carIds }: CarCardItem) => {
    if (carIds?.modelId) push('CarSelectGrade', { modelId: carIds.modelId, brandId });
  };
  // With few models the page must still be long enough for the chips to reach the top of the window.
  const minHeight = windowHeight - top - adjustScale(CATEGORY_FILTER_HEIGHT);
  return (
    <View style={{ minHeight }}>
      <RowView style={styles.head}>
        <KVText b5 weight="600">
          {rows ? `모델 ${rows.length}` : '모델'}
        </KVText>
        <ModelSortButton sort={filter.sort} onSelectSort={onSelectSort} />
      </RowView>
      <WaitingRows isWaiting={models.isPlaceholderData} style={styles.models}>
        <QueryView query={models} errorSubject="모델을">
          {(list) => (
            <CarCardList
              itemList={selectModelListToCarListItem(list)}
              scrollEnabled={false}
              scrollsToTop={false}
              onPressItem={openModel}
            />
          )}
        </QueryView>
      </WaitingRows>
      {models.isFetchNextPageError && (
        <LoadErrorLine errorSubject="더" onRetry={() => models.fetchNextPage()} style={styles.more} />
      )}
    </View>
  );
});
