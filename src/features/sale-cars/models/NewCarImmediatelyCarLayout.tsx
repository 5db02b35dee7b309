import type { ReactElement, Ref } from 'react';
import { FlatList, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { NewCarSaleCarModel } from '@/api/rest/newCarSaleCar.types';
import { KVDivider } from '@/design-system/KVDivider';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { useKVTheme } from '@/design-system/theme';
import { NewCarImmediatelyNav } from './NewCarImmediatelyNav';

type Props = {
  flatListRef: Ref<FlatList<NewCarSaleCarModel>>;
  newCarSaleCarList: readonly NewCarSaleCarModel[];
  renderImmediatelyCarItem: (model: NewCarSaleCarModel) => ReactElement;
  selectedSortFilter: string;
  onPressSortingFilter: () => unknown;
  onNavigateMatchingEstimation: () => unknown;
};

/** The models in stock for one way of paying, with their sort order. */
export function NewCarImmediatelyCarLayout(props: Props) {
  const {
    flatListRef,
    newCarSaleCarList,
    renderImmediatelyCarItem,
    selectedSortFilter,
    onPressSortingFilter,
    onNavigateMatchingEstimation,
  } = props;
  const { gray100 } = useKVTheme();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={{ flex: 1 }}>
      <NewCarImmediatelyNav selectedSortingFilter={selectedSortFilter} onSortingFilterPress={onPressSortingFilter} />
      <FlatList
        ref={flatListRef}
        data={newCarSaleCarList}
        keyExtractor={({ model_id }) => String(model_id)}
        renderItem={({ item }) => renderImmediatelyCarItem(item)}
        ItemSeparatorComponent={() => <KVDivider size={1} color={gray100} />}
        contentContainerStyle={{ flexGrow: 1, paddingBottom: bottom }}
        ListEmptyComponent={
          <KVEmptyContents
            emptyIcon="icon-empty-contents-80"
            emptyTitle="즉시 출고 가능한 차량이 없어요"
            emptyDescription="전국의 딜러에게 할인 견적받고 구매해보세요"
            buttonTitle="할인 견적 받아보기"
            onButtonPress={onNavigateMatchingEstimation}
          />
        }
      />
    </View>
  );
}
