import type { Ref } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { type StyleValues, useResponsiveStyle } from '../useResponsiveStyle';
import { CARD_GAP, CarCard, type CarCardItem } from './CarCard';

type CarCardListProps = Omit<FlatListProps<CarCardItem>, 'data' | 'renderItem' | 'numColumns' | 'keyExtractor'> & {
  ref?: Ref<FlatList<CarCardItem>>;
  itemList: readonly CarCardItem[];
  /** Whether the cards have the button that adds or removes a bookmark. */
  hasBookmark?: boolean;
  onPressItem?: (item: CarCardItem) => unknown;
  onPressItemBookmark?: (item: CarCardItem) => unknown;
};

const createStyles = ({ adjustScale, windowWidth }: StyleValues) => {
  const card = { width: '100%', maxWidth: (windowWidth - CARD_GAP) / 2 } as const;
  return {
    row: { justifyContent: 'space-between', columnGap: CARD_GAP } as const,
    card: { ...card, marginBottom: adjustScale(40) },
    lastCards: { ...card, marginBottom: adjustScale(24) },
  };
};

const keyOf = ({ carIds = {}, bookmarkId }: CarCardItem) =>
  [carIds.brandId, carIds.modelId, carIds.gradeId, bookmarkId].join('-');

/** Cars in two columns. */
export function CarCardList(props: CarCardListProps) {
  const { itemList, hasBookmark, onPressItem, onPressItemBookmark, columnWrapperStyle, ...list } = props;
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <FlatList
      {...list}
      data={itemList}
      numColumns={2}
      keyExtractor={keyOf}
      columnWrapperStyle={[styles.row, columnWrapperStyle]}
      renderItem={({ item, index }) => (
        <CarCard
          {...item}
          hasBookmark={hasBookmark}
          onPress={() => onPressItem?.(item)}
          onPressBookmark={() => onPressItemBookmark?.(item)}
          containerStyle={index < itemList.length - 2 ? styles.card : styles.lastCards}
        />
      )}
    />
  );
}
