import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/core/navigation';
import { settings } from '@/core/settings';
import { KVAnimatedTopTab } from '@/design-system/KVAnimatedTopTab';
import { KVImage } from '@/design-system/KVImage';
import { SubScreenView } from '@/design-system/SubScreenView';
import { ANIMATION_TOP_TAB_HEIGHT, baseTheme, FixedTransparentNavigation } from '@/design-system/ui-kit';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { links } from '@/platform/links';
import { PictureButton } from './MainGrenadierSection';
import { SpecialCarCarousel } from './SpecialCarCarousel';
import { useBenefitScroll } from './useBenefitScroll';

/** Heights of the pictures in a window 375 points wide; they grow with the window. */
const HERO_HEIGHT = 534;
const SPECIAL_PAGE_TAB_LIST = [
  { id: 'doubleBenefit', title: '더블혜택', img: 'img_grenadier-event_1', height: 960 },
  { id: 'defaultBenefit', title: '기본혜택', img: 'img_grenadier-event_2', height: 630 },
  { id: 'introduction', title: '차량소개', img: 'img_grenadier-event_3', height: 980 },
] as const;

const createStyles = ({ adjustScale, windowWidth }: StyleValues) => {
  const heightInWindow = (height: number) => (windowWidth * height) / 375;
  const tops = [heightInWindow(HERO_HEIGHT) + adjustScale(ANIMATION_TOP_TAB_HEIGHT)];
  for (const { height } of SPECIAL_PAGE_TAB_LIST) tops.push((tops.at(-1) ?? 0) + heightInWindow(height));
  return {
    cars: { position: 'absolute', top: '40%', left: 0, right: 0, bottom: adjustScale(30), justifyContent: 'center' },
    header: { zIndex: baseTheme.zIndex.header },
    /** Where each section begins, then where the last one ends. */
    tops,
  } as const;
};

const openBrochure = () => links.open(settings.BROCHURE_URL).catch(() => {});

/** The benefits of the promoted model, and its cars on offer. */
export default function GrenadierSpecialScreen({ navigation }: ScreenProps<'GrenadierSpecial'>) {
  const { styles } = useResponsiveStyle(createStyles);
  const { top, bottom } = useSafeAreaInsets();
  const { selectedIndex, hasHeader, scrollProps, selectTab } = useBenefitScroll(styles.tops);
  return (
    // The header is gone when the tabs reach the top of the page. They must then stay below the status bar.
    <SubScreenView paddingDisabled style={!hasHeader && { paddingTop: top }}>
      <ScrollView
        {...scrollProps}
        bounces={false}
        stickyHeaderIndices={[1]}
        scrollEventThrottle={16}
        contentContainerStyle={{ paddingBottom: bottom }}
      >
        <View>
          <KVImage img="img_header_grenadier_top" fullWidth aspectRatio={375 / HERO_HEIGHT} />
          {/* The header goes when the last of the cars has left the window. */}
          <SpecialCarCarousel style={styles.cars} isOutOfSight={!hasHeader} />
        </View>
        <KVAnimatedTopTab
          items={SPECIAL_PAGE_TAB_LIST}
          selectedIdx={selectedIndex}
          onTabChange={(_, index) => selectTab(index)}
          type="fill"
          itemGap={0}
        />
        {SPECIAL_PAGE_TAB_LIST.map(({ id, img, height }) => (
          <View key={id}>
            <KVImage img={img} fullWidth aspectRatio={375 / height} />
            {id === 'introduction' && <PictureButton text="브로셔 다운로드" bottom={30} onPress={openBrochure} />}
          </View>
        ))}
      </ScrollView>
      {hasHeader && <FixedTransparentNavigation navigation={navigation} containerStyle={styles.header} />}
    </SubScreenView>
  );
}
