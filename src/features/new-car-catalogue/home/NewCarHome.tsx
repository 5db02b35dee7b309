import { useEffect } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AfterPaint } from '@/design-system/AfterPaint';
import { Sections } from '@/design-system/Sections';
import { TabScrollView } from '@/design-system/TabScrollView';
import { useSetStatusBar } from '@/design-system/ui-kit';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { MainBookmarkSection } from '../bookmark/MainBookmarkSection';
import { MainBrandSection } from '../brand/MainBrandSection';
import { CurationListSection } from '../curation/CurationListSection';
import { MainInstantDeliverySection } from '../instant-delivery/MainInstantDeliverySection';
import { QuickConsultingButton } from '../quick-consulting/QuickConsultingButton';
import { MainGrenadierSection } from '../special/MainGrenadierSection';
import { NewCarMainBanner } from './banner/NewCarMainBanner';
import { endEarlyLoad } from './homeQueries';
import { MainConsultingSection } from './MainConsultingSection';
import { MainMatchingSection } from './MainMatchingSection';
import { NewCarHeader } from './NewCarHeader';
import { IsTopScrolledAway, useHomeScroll } from './useHomeScroll';

const createStyles = ({ adjustScale, white }: StyleValues) =>
  ({
    screen: { flex: 1 },
    page: { paddingBottom: adjustScale(52) },
    top: { paddingBottom: adjustScale(15) },
    content: { borderTopLeftRadius: adjustScale(36), overflow: 'hidden', backgroundColor: white },
    statusBar: { position: 'absolute', top: 0, left: 0, right: 0 },
  }) as const;

/** What nobody sees before scrolling. It is the last part of the page to be drawn. */
function LowerSections() {
  useEffect(endEarlyLoad, []);
  return (
    <Sections>
      <MainMatchingSection />
      <MainBookmarkSection />
      <MainInstantDeliverySection />
      <MainGrenadierSection />
    </Sections>
  );
}

/** The sections are created once: they are not rendered again when scrolling changes the flags below. */
const topSections = (
  <Sections isOnDark>
    <NewCarMainBanner />
    <CurationListSection />
  </Sections>
);
const contentSections = (
  <>
    <Sections>
      <MainConsultingSection />
      <MainBrandSection />
    </Sections>
    <AfterPaint>
      <LowerSections />
    </AfterPaint>
  </>
);

/** The first tab: all entries to buying a new car. Every section loads its own data; none waits for another. */
export function NewCarHome() {
  const { styles, white } = useResponsiveStyle(createStyles);
  const insets = useSafeAreaInsets();
  const { isScrolled, isContentAtTop, onScroll, onLayoutAbove } = useHomeScroll();
  useSetStatusBar(isContentAtTop ? 'dark-content' : 'light-content');
  return (
    <View style={styles.screen}>
      <TabScrollView
        onScroll={onScroll}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.page}
      >
        <View onLayout={onLayoutAbove} style={styles.top}>
          {!isScrolled && <NewCarHeader />}
          <IsTopScrolledAway value={isContentAtTop}>{topSections}</IsTopScrolledAway>
        </View>
        <View style={styles.content}>{contentSections}</View>
      </TabScrollView>
      {isContentAtTop && <View style={[styles.statusBar, { height: insets.top, backgroundColor: white }]} />}
      <QuickConsultingButton />
    </View>
  );
}
