import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { QueryView } from '@/design-system/QueryView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVTheme } from '@/design-system/theme';
import { CarCardList, selectModelToCarCardProps } from '@/design-system/ui-kit';
import type { CarCardItem } from '@/design-system/ui-kit/CarCard';
import { createGradeOpener } from '../car/createGradeOpener';
import { bookmarkQuery } from './bookmarkQuery';
import { useBookmarkStatus } from './useBookmarkStatus';

/**
 * The list keeps all cars that it has shown: one whose bookmark is removed, here or on its page, stays and can be marked
 * again. A car that is marked on another page is added.
 */
export default function BookmarkListScreen({ navigation }: ScreenProps<'BookmarkList'>) {
  const list = useQuery({ ...bookmarkQuery.getBookmarkList(), select: selectModelToCarCardProps });
  const [cars, setCars] = useState(list.data);
  const newCars = list.data?.filter((car) => !cars?.some(({ carIds }) => carIds?.gradeId === car.carIds?.gradeId));
  // The first list is kept even if it is empty: the screen then says so instead of waiting.
  if (newCars && (!cars || newCars.length > 0)) setCars([...newCars, ...(cars ?? [])]);
  const { toggle } = useBookmarkStatus();
  const { gray50 } = useKVTheme();
  const withStoredBookmark = (car: CarCardItem) => ({
    ...car,
    bookmarkId: list.data?.find(({ carIds }) => carIds?.gradeId === car.carIds?.gradeId)?.bookmarkId,
  });
  return (
    <SubScreenView style={cars?.length === 0 && { backgroundColor: gray50 }}>
      <KVNavigationHeader navigation={navigation} options={{ title: '북마크' }} />
      <QueryView query={{ ...list, data: cars }} errorSubject="북마크를">
        {(rows) => (
          <CarCardList
            hasBookmark
            itemList={rows.map(withStoredBookmark)}
            onPressItem={createGradeOpener({ entryPoint: 'bookmarkCar' })}
            onPressItemBookmark={({ bookmarkId, carIds }) => carIds?.gradeId && toggle(carIds.gradeId, bookmarkId)}
            ListEmptyComponent={<KVEmptyContents emptyDescription="북마크한 차량이 없어요" />}
            contentContainerStyle={rows.length === 0 && { flexGrow: 1 }}
          />
        )}
      </QueryView>
    </SubScreenView>
  );
}
