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
import { GrenadierSummarySection, SUMMARY_PARTS } from './summary/GrenadierSummarySection';
import { GrenadierSummaryVideo } from './summary/GrenadierSummaryVideo';
import { KoreaPack } from './summary/KoreaPack';
import { useExhibitionScroll } from './useExhibitionScroll';

const GRENADIER_EXHIBITION_TAB_LIST = [
  { key: 'summary', id: 'summary', title: '개요' },
  { key: 'spec', id: 'spec', title: '스펙' },
  { key: 'catalogue', id: 'catalogue', title: '카탈로그' },
] as const;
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
  const hasLetters = useOswald();
  const [tab, setTab] = useState(SUMMARY);
  const partCount = tab === SUMMARY ? SUMMARY_PARTS : 0;
  const { isPastFirst, isPastSecond, isPastFilm, parts, scrollProps, toTop } = useExhibitionScroll(tab, partCount);
  const isOverFilm = tab === SUMMARY && !isPastSecond;

  const openTestDrive = () => {
    sendEvent('GRENADIER_TEST_DRIVE_CLICK', { mixpanel: { eventParams: { login: isSignedIn ? 'Y' : 'N' } } });
    push('SponsoredBooking', { bookingUrl: settings.GRENADIER_TEST_DRIVE_BOOKING_URL });
  };
  const openCatalogue = () => {
    sendEvent(tab === SPEC ? 'GRENADIER_CATALOG_IN_SPEC_TAB_CLICK' : 'GRENADIER_CATALOG_IN_MAIN_CLICK');
    setTab(CATALOGUE);
  };
  if (!hasLetters) return <Loading />;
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
            <GrenadierSummaryVideo isInSight={!isPastFilm} onPress={openTestDrive} />
            <KoreaPack />
            <GrenadierSummarySection parts={parts} />
          </>
        )}
        {tab === SPEC && <GrenadierSpecSection />}
        {tab === CATALOGUE && <GrenadierCatalogSection />}
        {tab !== CATALOGUE && parts === partCount && <MoreCatalog onPress={openCatalogue} />}
      </ScrollView>
      {tab === CATALOGUE && <CatalogDownload />}
      {tab === SUMMARY && isPastFirst && <SummaryControls onPressTop={toTop} onPressTestDrive={openTestDrive} />}
    </SubScreenView>
  );
}
