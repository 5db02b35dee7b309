import { useState } from 'react';
import { View } from 'react-native';
import { settings } from '@/core/settings';
import { KVText } from '../KVText';
import { RowView } from '../RowView';
import { Button } from '../ui-kit/Button';
import { CarCard, type CarCardItem } from '../ui-kit/CarCard';
import { CarCardList } from '../ui-kit/CarCardList';
import { FullScreenModal } from '../ui-kit/FullScreenModal';
import { Sample } from './Sample';

const NAMES = ['그랜저', '쏘렌토 하이브리드', 'GV80 쿠페', '아이오닉 5', '카니발'];
const CARS: CarCardItem[] = Array.from({ length: 25 }, (_, index) => ({
  name: NAMES[index % NAMES.length] ?? '',
  imgPath: `${settings.KAVRIN_ASSETS_URL}/models/${index % NAMES.length}.png`,
  minPrice: 31_450_000 + index * 12_345_000,
  description: index % 3 ? '2026년형 가솔린 2.5' : '2026년형 가솔린 터보 하이브리드 AWD 캘리그래피 블랙 익스테리어',
  brandName: index % 2 ? '현대' : undefined,
  carIds: { modelId: index },
}));

export default function CarCardsPage() {
  const [isList, setIsList] = useState(false);
  const [bookmarks, setBookmarks] = useState<Record<string, number>>({ 1: 1 });
  const [message, setMessage] = useState('');
  const keyOf = ({ carIds }: CarCardItem) => String(carIds?.modelId);
  const cars = CARS.map((car) => ({ ...car, bookmarkId: bookmarks[keyOf(car)] }));
  const toggle = (car: CarCardItem) => {
    const { [keyOf(car)]: bookmarkId, ...otherBookmarks } = bookmarks;
    setBookmarks(bookmarkId === undefined ? { ...otherBookmarks, [keyOf(car)]: 1 } : otherBookmarks);
  };
  const [first, second, third, fourth] = cars;
  return (
    <View style={{ gap: 24 }}>
      <Sample name="CarCard" isWide>
        <RowView alignItems="flex-start" gap={1}>
          {first && <CarCard {...first} onPress={(ids) => setMessage(JSON.stringify(ids))} />}
          {second && <CarCard {...second} minPrice={-1} descriptionLineCount={1} />}
        </RowView>
        <RowView alignItems="flex-start" gap={1}>
          {third && <CarCard {...third} hasBookmark onPressBookmark={() => toggle(third)} />}
          {fourth && <CarCard {...fourth} hasBookmark bookmarkId={7} onPressBookmark={() => setMessage('북마크 7')} />}
        </RowView>
      </Sample>
      <Sample name="CarCardList" isWide>
        <View style={{ paddingHorizontal: 20, gap: 8 }}>
          <KVText b5>{message}</KVText>
          <Button text="두 줄 목록" onPress={() => setIsList(true)} />
        </View>
      </Sample>
      <FullScreenModal visible={isList} animationType="slide" onClose={() => setIsList(false)}>
        <CarCardList itemList={cars} hasBookmark onPressItemBookmark={toggle} />
      </FullScreenModal>
    </View>
  );
}
