import { useLayoutEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, View } from 'react-native';
import { KVPressable } from '@/design-system/KVPressable';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { AverageExpenditureCard } from './AverageExpenditureCard';
import { InitialCard } from './InitialCard';
import { MostExpenditureCard } from './MostExpenditureCard';
import type { ExpenditureChartPage } from './useCostPages';

function Card({ page }: { page: ExpenditureChartPage }) {
  if (page.type === 'Initial') return <InitialCard />;
  if (page.type === 'Gauge') return <MostExpenditureCard {...page} />;
  return (
    <AverageExpenditureCard
      barDataList={page.monthlyList.map(({ expenditureDate: date, amount }) => ({ date, amount }))}
      averageAmount={page.average}
      currentMonthAmount={page.totalAmount}
    />
  );
}

/**
 * The height of the cards with their dots, in design points. Kept free while they load and until the pager knows its
 * width, so that nothing below moves.
 */
export const CARDS_HEIGHT = 294;

/** Cards to swipe through, one a page. The dots below show the current page. */
export function CostPager({ pages }: { pages: ExpenditureChartPage[] }) {
  const scroller = useRef<ScrollView>(null);
  const [width, setWidth] = useState(0);
  const [currentIndex, setCurrentIndex] = useState(0);
  const { gray200, gray500, adjustScale } = useResponsiveStyle();
  const dotSize = adjustScale(8);

  // When a foldable phone is opened or closed, the pager would stop between two cards.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the user turns the pages, only a new width moves them
  useLayoutEffect(() => {
    if (currentIndex > 0) scroller.current?.scrollTo({ x: currentIndex * width, animated: false });
  }, [width]);
  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    // Between the window's new width and that of the cards, the place says nothing about the current card.
    if (width === 0 || Math.abs(nativeEvent.layoutMeasurement.width - width) > 1) return;
    setCurrentIndex(Math.round(nativeEvent.contentOffset.x / width));
  };
  return (
    <View
      style={{ gap: adjustScale(16), minHeight: width > 0 ? undefined : adjustScale(CARDS_HEIGHT) }}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <ScrollView
        ref={scroller}
        horizontal
        scrollsToTop={false}
        pagingEnabled
        scrollEnabled={pages.length > 1}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={handleScroll}
      >
        {pages.map((page) => (
          // Otherwise phones would mix the texts of all pages when they are read out.
          <View key={page.type} collapsable={false} style={{ width }}>
            {width > 0 && <Card page={page} />}
          </View>
        ))}
      </ScrollView>
      {pages.length > 1 && (
        <View style={{ flexDirection: 'row', justifyContent: 'center', gap: adjustScale(8) }}>
          {pages.map(({ type }, index) => (
            <KVPressable
              key={type}
              accessibilityLabel={`${pages.length}개 중 ${index + 1}번째 보기`}
              isCrowded
              onPress={() => scroller.current?.scrollTo({ x: index * width, animated: true })}
              style={{
                width: dotSize,
                height: dotSize,
                borderRadius: dotSize / 2,
                backgroundColor: index === currentIndex ? gray500 : gray200,
              }}
            />
          ))}
        </View>
      )}
    </View>
  );
}
