import { startTransition, useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { goBack, type ScreenProps } from '@/core/navigation';
import { useIsOnTop } from '@/core/usePresence';
import type { FieldInputRef } from '@/design-system/FieldInput';
import { KVLoadingModal } from '@/design-system/KVLoadingModal';
import { useBackKey } from '@/design-system/overlay/useBackKey';
import { SubScreenView } from '@/design-system/SubScreenView';
import { through } from '@/design-system/through';
import { useKVStyles } from '@/design-system/useResponsiveStyle';
import { PageView } from '@/platform/webView';
import { ServiceDetail } from '../detail/ServiceDetail';
import { FilterBottomSheet } from '../filters/FilterBottomSheet';
import { type FilterType, hasOptions } from '../filters/filterTable';
import { ServiceListBottomSheet } from '../list/ServiceListBottomSheet';
import { type NearbyPlace, placeIdOf } from '../places';
import { PathGuideBottomSheet } from '../route-guide/PathGuideBottomSheet';
import { NearbyServiceSearchBar } from '../search/NearbyServiceSearchBar';
import { SearchCategoryToolBar } from '../search/SearchCategoryToolBar';
import { SearchNearbyServiceHeader } from '../search/SearchNearbyServiceHeader';
import { SearchServiceResultMenu } from '../search/SearchServiceResultMenu';
import { ServiceCategoryMenu } from '../search/ServiceCategoryMenu';
import { entryOf } from './entry';
import { useChoice } from './useChoice';
import { useNearbyMap } from './useNearbyMap';
import { useNearbyPlaces } from './useNearbyPlaces';

const NOTHING: NearbyPlace[] = [];

/** Places around somebody on a map and in a list, or one of them for a form. */
export default function SearchNearbyServicScreen({ route }: ScreenProps<'SearchNearbyServicScreen'>) {
  const [entry] = useState(() => entryOf(route.params));
  const { category, setCategory, name, setName, search, filtering, list, ready, favorites } = useNearbyPlaces(
    entry.category,
  );
  const [selected, select] = useState(entry.selected);
  const [isMenuOpen, setIsMenuOpen] = useState(entry.isMenuOpen);
  const [isSearchOpen, setIsSearchOpen] = useState(entry.isSearchOpen);
  const [isFavorites, setIsFavorites] = useState(false);
  const [openFilter, setOpenFilter] = useState<FilterType>();
  const [target, setTarget] = useState<NearbyPlace>();
  const input = useRef<FieldInputRef>(null);
  const { top } = useSafeAreaInsets();
  const below = top + useKVStyles().navigationHeaderHeight;

  const closeSearch = useCallback(() => {
    input.current?.blur();
    setIsSearchOpen(false);
  }, []);
  const closeDetail = () => startTransition(() => select(undefined));
  const choose = useChoice(
    route.params,
    useCallback(
      (place) => {
        closeSearch();
        startTransition(() => select(place));
      },
      [closeSearch],
    ),
  );
  const map = useNearbyMap(
    {
      selectedService: category,
      serviceList: list.data ?? NOTHING,
      selectedServiceId: selected ? placeIdOf(selected.place) : 0,
      favoritesList: favorites,
      isFavorites,
      location: search.location,
    },
    { onPick: choose, onReady: ready.stopWaiting },
  );
  const isOnTop = useIsOnTop();
  useBackKey(!isOnTop || !(selected || isSearchOpen), selected ? closeDetail : closeSearch);

  const changeCategory = (next: NearbyServiceCategory) =>
    startTransition(() => {
      if (next !== category) ready.wait();
      setCategory(next);
    });

  return (
    <SubScreenView>
      <View style={{ flex: 1, overflow: 'hidden' }}>
        <PageView {...map.page} title="지도" scrolls={false} style={StyleSheet.absoluteFill} />
        {selected ? (
          <ServiceDetail
            selectedService={category}
            chosen={selected}
            onPressPathGuide={setTarget}
            onClose={closeDetail}
          />
        ) : (
          <>
            {/* What is covered is not read out. */}
            <View aria-hidden={isSearchOpen || isMenuOpen} style={[StyleSheet.absoluteFill, through]}>
              <View style={{ position: 'absolute', top: below, left: 0, right: 0 }}>
                <SearchCategoryToolBar selectedService={category} onPress={changeCategory} />
              </View>
              <ServiceListBottomSheet
                selectedService={category}
                list={list}
                filters={filtering.filters}
                isFavorites={isFavorites}
                reSearchAddress={map.reSearchAddress}
                onPressServiceFilter={(type) => (hasOptions(type) ? setOpenFilter(type) : filtering.flip(type))}
                onPressServiceListItem={choose}
                onPressPathGuide={setTarget}
                onPressToggleFavoritesList={() => setIsFavorites(!isFavorites)}
                onPressMyLocation={() => {
                  map.forgetDrag();
                  if (search.location) map.showMe(search.location);
                  search.returnToMe();
                }}
                onPressReSearch={() => {
                  if (!map.dragged) return;
                  search.searchAround(map.dragged);
                  map.searchHere();
                }}
                onCloseReSearchButton={map.forgetDrag}
              />
            </View>
            {isSearchOpen && (
              <View style={[StyleSheet.absoluteFill, { top: below }]}>
                <SearchServiceResultMenu
                  query={name}
                  category={category}
                  list={list}
                  isSearching={list.isFetching}
                  onPressServiceListItem={choose}
                />
              </View>
            )}
            <SearchNearbyServiceHeader onPress={isSearchOpen ? closeSearch : goBack}>
              <NearbyServiceSearchBar
                ref={input}
                category={category}
                value={name}
                autoFocus={entry.isSearchOpen}
                isOpenSearchResultMenu={isSearchOpen}
                onPressCategory={() => setIsMenuOpen(!isMenuOpen)}
                onChange={setName}
                onFocus={() => startTransition(() => setIsSearchOpen(true))}
              />
            </SearchNearbyServiceHeader>
            {isMenuOpen && (
              <View style={[StyleSheet.absoluteFill, { top: below }]}>
                <ServiceCategoryMenu
                  selectedService={category}
                  onPress={(next) => {
                    setCategory(next);
                    setIsMenuOpen(false);
                  }}
                />
              </View>
            )}
            <KVLoadingModal
              visible={ready.isWaitShown && !isSearchOpen}
              desc={'정보를 불러오는 중입니다\n잠시만 기다려주세요'}
              onBack={goBack}
            />
          </>
        )}
      </View>
      {openFilter && (
        <FilterBottomSheet
          type={openFilter}
          applied={filtering.filters[openFilter]}
          onApply={(chosen) => filtering.apply(openFilter, chosen)}
          onClose={() => setOpenFilter(undefined)}
        />
      )}
      <PathGuideBottomSheet target={target} onClose={() => setTarget(undefined)} />
    </SubScreenView>
  );
}
