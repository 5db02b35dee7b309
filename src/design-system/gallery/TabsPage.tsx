import { useRef, useState } from 'react';
import { Animated, ScrollView, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { Carousel, type CarouselRef } from 'react-native-reanimated-carousel';
import { KVAnimatedTopTab } from '../KVAnimatedTopTab';
import { KVText } from '../KVText';
import { useKVStyles } from '../scaling';
import { CarouselDotList } from '../ui-kit/CarouselDotList';
import { Sample } from './Sample';

const tabs = (...titles: string[]) => titles.map((title, id) => ({ id, title }));
const HALVES = tabs('상담 내역', '견적 내역');
const THIRDS = tabs('차량 정보', '혜택', '신청');
const MANY = tabs('전체', '신차 소식', '시승기', '라디오', '정비 상식', '보험', '여행', '구매 가이드');
const PAINTS = ['#374151', '#009456', '#086CD9', '#F2555A'];

export default function TabsPage() {
  const { windowWidth } = useKVStyles();
  const [selected, setSelected] = useState(1);
  const [page, setPage] = useState(0);
  const pager = useRef<ScrollView>(null);
  const [offset] = useState(() => new Animated.Value(0));
  const carousel = useRef<CarouselRef>(null);
  const progress = useSharedValue(0);
  const select = (_: unknown, index: number) => setSelected(index);
  return (
    <View style={{ gap: 24 }}>
      <Sample name="KVAnimatedTopTab" isWide>
        <KVAnimatedTopTab type="fill" items={THIRDS} selectedIdx={selected % 3} onTabChange={select} />
        <KVAnimatedTopTab type="flexStart" items={MANY} selectedIdx={selected} onTabChange={select} />
        <KVAnimatedTopTab
          type="flexStart"
          items={THIRDS}
          selectedIdx={selected % 3}
          onTabChange={select}
          isLightColor
          containerStyle={{ backgroundColor: '#111111' }}
        />
        <KVAnimatedTopTab type="flexStart" items={tabs('하나뿐인 탭')} selectedIdx={0} onTabChange={() => {}} />
        <View>
          <KVAnimatedTopTab
            type="fill"
            itemGap={0}
            items={HALVES}
            selectedIdx={page}
            indicatorPosition={Animated.divide(offset, windowWidth)}
            onTabChange={(_, index) => pager.current?.scrollTo({ x: index * windowWidth })}
          />
          <ScrollView
            ref={pager}
            horizontal
            scrollsToTop={false}
            pagingEnabled
            scrollEventThrottle={16}
            onScroll={({ nativeEvent }) => {
              offset.setValue(nativeEvent.contentOffset.x);
              setPage(Math.round(nativeEvent.contentOffset.x / windowWidth));
            }}
          >
            {HALVES.map(({ id, title }) => (
              <KVText key={id} textAlign="center" containerStyle={{ width: windowWidth, paddingVertical: 40 }}>
                {title}: 옆으로 밀어 보세요
              </KVText>
            ))}
          </ScrollView>
        </View>
      </Sample>
      <Sample name="CarouselDotList" isWide>
        <View>
          <Carousel
            ref={carousel}
            data={PAINTS}
            style={{ width: windowWidth, height: 160 }}
            progress={progress}
            renderItem={({ item }) => <View style={{ flex: 1, backgroundColor: item }} />}
          />
          <CarouselDotList
            data={PAINTS}
            progress={progress}
            onPress={(index) => carousel.current?.scrollTo({ index, animated: true })}
            containerStyle={{ position: 'absolute', bottom: 20, left: 0, right: 0 }}
          />
        </View>
      </Sample>
    </View>
  );
}
