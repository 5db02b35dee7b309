import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import type { CarEntry } from '@/api/queries/newCar.types';
import type { ScreenProps } from '@/core/navigation';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { Loaded } from '@/design-system/Loaded';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVTheme } from '@/design-system/theme';
import { CarCardList, selectModelToCarCardProps } from '@/design-system/ui-kit';
import type { CarCardItem } from '@/design-system/ui-kit/CarCard';
import { openGrade } from '../car/openGrade';
import { bookmarkQuery } from './bookmarkQuery';
import { useBookmarkStatus } from './useBookmarkStatus';

/** The list keeps the cars that it opened with: a car whose bookmark is removed stays and can be marked again. */
function Bookmarks({ bookmarks }: { bookmarks: CarEntry[] }) {
  const [cars, setCars] = useState(() => selectModelToCarCardProps(bookmarks));
  const bookmark = useBookmarkStatus();
  const toggle = ({ bookmarkId, carIds: { gradeId } = {} }: CarCardItem) => {
    if (!gradeId) return undefined;
    const mark = (id?: number) =>
      setCars((now) => now.map((car) => (car.carIds?.gradeId === gradeId ? { ...car, bookmarkId: id } : car)));
    return bookmark.toggle(gradeId, bookmarkId, { onSuccess: ({ id }) => mark(id) });
  };
  return (
    <CarCardList
      hasBookmark
      itemList={cars}
      onPressItem={openGrade({ entryPoint: 'bookmarkCar' })}
      onPressItemBookmark={toggle}
      ListEmptyComponent={<KVEmptyContents emptyDescription="북마크한 차량이 없어요" />}
      contentContainerStyle={cars.length === 0 && { flexGrow: 1 }}
    />
  );
}

export default function BookmarkListScreen({ navigation }: ScreenProps<'BookmarkList'>) {
  const list = useQuery(bookmarkQuery.getBookmarkList());
  const { gray50 } = useKVTheme();
  return (
    <SubScreenView style={list.data?.length === 0 && { backgroundColor: gray50 }}>
      <KVNavigationHeader navigation={navigation} options={{ title: '북마크' }} />
      <Loaded query={list} what="북마크를">
        {(bookmarks) => <Bookmarks bookmarks={bookmarks} />}
      </Loaded>
    </SubScreenView>
  );
}
