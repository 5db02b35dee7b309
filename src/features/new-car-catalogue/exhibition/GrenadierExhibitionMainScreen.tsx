import { useState } from 'react';
import { ScrollView } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { useUser } from '@/core/atoms';
import { push } from '@/core/navigation';
import { settings } from '@/core/settings';
import { KVAnimatedTopTab } from '@/design-system/KVAnimatedTopTab';
import { Loading } from '@/design-system/Loading';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVTheme } from '@/design-system/theme';
import { CatalogDownload, SummaryControls } from './BottomControls';
import { GrenadierCatalogSection } from './GrenadierCatalogSection';
import { MoreCatalog } from './MoreCatalog';
import { useOswald } from './oswald';
import { GrenadierSpecSection } from './spec/GrenadierSpecSection';
import { GrenadierSummarySection, SUMMARY_PART_COUNT } from './summary/GrenadierSummarySection';
import { GrenadierSummaryVideo } from './summary/GrenadierSummaryVideo';
import { KoreaPack } from './summary/KoreaPack';
import { useExhibitionScroll } from './useExhibitionScroll';

const GRENADIER_EXHIBITION_TAB_LIST = [
  { key: 'summary', id: 'summary', title: '개요' },
  { key: 'spec', id: 'spec', title: '스펙' },
  { key: 'catalogue', id: 'catalogue', title: '카탈로그' },
] as const;
/** The tabs' positions in the list. */
const [SUMMARY, SPEC, CATALOGUE] = [0, 1, 2];

const SHADOW = {
  textShadowColor: 'rgba(0, 0, 0, 0.4)',
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 4,
};

/** The showroom of the promoted model. */
export default function GrenadierExhibitionMainScreen() {
  const { isSignedIn } = useUser();
  const { sendEvent } = useAnalytics();
  const { white, transparent } = useKVTheme();
  const isFontReady = useOswald();
  const [tab, setTab] = useState(SUMMARY);
  const totalParts = tab === SUMMARY ? SUMMARY_PART_COUNT : 0;
  const { hasControls, hasWhiteTabs, isFilmHidden, renderedParts, scrollProps, scrollToTop } = useExhibitionScroll(
    tab,
    totalParts,
  );
  const isOverFilm = tab === SUMMARY && !hasWhiteTabs;

  const openTestDrive = () => {
    sendEvent('GRENADIER_TEST_DRIVE_CLICK', { mixpanel: { eventParams: { login: isSignedIn ? 'Y' : 'N' } } });
    push('SponsoredBooking', { bookingUrl: settings.GRENADIER_TEST_DRIVE_BOOKING_URL });
  };
  const openCatalogue = () => {
    sendEvent(tab === SPEC ? 'GRENADIER_CATALOG_IN_SPEC_TAB_CLICK' : 'GRENADIER_CATALOG_IN_MAIN_CLICK');
    setTab(CATALOGUE);
  };
  if (!isFontReady) return <Loading />;
  return (
    <SubScreenView>
      <ScrollView
        {...scrollProps}
        bounces={false}
        stickyHeaderIndices={[0]}
        scrollEventThrottle={16}
        // The catalogue scrolls inside its own web view.
        scrollEnabled={tab !== CATALOGUE}
        contentContainerStyle={{ flexGrow: 1 }}
      >
        <KVAnimatedTopTab
          items={GRENADIER_EXHIBITION_TAB_LIST}
          selectedIdx={tab}
          onTabChange={({ title }, index) => {
            setTab(index);
            sendEvent('GRENADIER_TAB_CLICK', { mixpanel: { eventParams: { tab_type: title } } });
          }}
          type="flexStart"
          isLightColor={isOverFilm}
          itemTextStyle={isOverFilm && SHADOW}
          containerStyle={{ backgroundColor: isOverFilm ? transparent : white }}
        />
        {tab === SUMMARY && (
          <>
            <GrenadierSummaryVideo isInSight={!isFilmHidden} onPress={openTestDrive} />
            <KoreaPack />
            <GrenadierSummarySection renderedParts={renderedParts} />
          </>
        )}
        {tab === SPEC && <GrenadierSpecSection />}
        {tab === CATALOGUE && <GrenadierCatalogSection />}
        {tab !== CATALOGUE && renderedParts === totalParts && <MoreCatalog onPress={openCatalogue} />}
      </ScrollView>
      {tab === CATALOGUE && <CatalogDownload />}
      {tab === SUMMARY && hasControls && <SummaryControls onPressTop={scrollToTop} onPressTestDrive={openTestDrive} />}
    </SubScreenView>
  );
}
