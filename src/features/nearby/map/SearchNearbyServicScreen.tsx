import { startTransition, useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import type { ScreenProps } from '@/core/navigation';
import { useIsOnTop } from '@/core/useScreenStatus';
import type { FieldInputRef } from '@/design-system/FieldInput';
import { useBackKey } from '@/design-system/overlay/useBackKey';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { through } from '@/design-system/through';
import { CoveredPage } from '@/features/home/shared';
import { ServiceDetail } from '../detail/ServiceDetail';
import { ServiceListBottomSheet } from '../list/ServiceListBottomSheet';
import { PathGuideBottomSheet, usePathGuide } from '../route-guide/PathGuideBottomSheet';
import { SearchCategoryToolBar } from '../search/SearchCategoryToolBar';
import { entryOf } from './entry';
import { SearchPanel } from './SearchPanel';
import { useChoice } from './useChoice';
import { useNearbyMap } from './useNearbyMap';
import { useNearbyPlaces } from './useNearbyPlaces';

/** The places around the user on a map and in a list. Forms open it to let the user choose a place. */
export default function SearchNearbyServicScreen({ navigation, route }: ScreenProps<'SearchNearbyServicScreen'>) {
  const [entry] = useState(() => entryOf(route.params));
  const places = useNearbyPlaces(entry.category);
  const { category, setCategory, search, list, ready } = places;
  // The parameters name the shown category, so that a link to another one opens it.
  useEffect(() => navigation.setParams({ category }), [navigation, category]);
  const [selected, select] = useState(entry.selected);
  const [isMenuOpen, setIsMenuOpen] = useState(entry.isMenuOpen);
  const [isSearchOpen, setIsSearchOpen] = useState(entry.isSearchOpen);
  const [isFavorites, setIsFavorites] = useState(false);
  const { guide, apps } = usePathGuide();
  const input = useRef<FieldInputRef>(null);
  const { top } = useSafeAreaInsets();
  const headerBottom = top + useKVStyles().navigationHeaderHeight;

  const closeSearch = useCallback(() => {
    input.current?.blur();
    setIsSearchOpen(false);
  }, []);
  const closeDetail = () => startTransition(() => select(undefined));
  const choose = useChoice(
    route.params,
    useCallback(
      (place) =>
        startTransition(() => {
          closeSearch();
          select(place);
        }),
      [closeSearch],
    ),
  );
  const map = useNearbyMap(
    {
      selectedService: category,
      serviceList: list.data,
      selected: selected?.place,
      favoritesList: places.favorites,
      isFavorites,
      location: search.location,
      hasTravelled: search.hasTravelled,
      isElsewhere: search.isElsewhere,
    },
    { onPick: choose, onReady: ready.stopWaiting },
  );
  const isOnTop = useIsOnTop();
  const { black50 } = useKVTheme();
  useBackKey(!isOnTop || !(selected || isSearchOpen), selected ? closeDetail : closeSearch);

  const { wait } = ready;
  const changeCategory = useCallback(
    (next: NearbyServiceCategory) =>
      startTransition(() => {
        // If the new category's list is loaded already, the wait ends at once.
        wait();
        setCategory(next);
      }),
    [wait, setCategory],
  );

  return (
    // The open menu also darkens the space of the home bar.
    <SubScreenView style={isMenuOpen && { backgroundColor: black50 }}>
      <View style={{ flex: 1, overflow: 'hidden' }}>
        <CoveredPage
          {...map.page}
          title="지도"
          scrolls={false}
          hasLoading={false}
          isBelowSheet
          style={StyleSheet.absoluteFill}
        />
        {selected ? (
          <ServiceDetail selectedService={category} chosen={selected} onPressPathGuide={guide} onClose={closeDetail} />
        ) : (
          <>
            {/* Screen readers skip what is covered. */}
            <View aria-hidden={isSearchOpen || isMenuOpen} style={[StyleSheet.absoluteFill, through]}>
              <View style={{ position: 'absolute', top: headerBottom, left: 0, right: 0 }}>
                <SearchCategoryToolBar selectedService={category} onPress={changeCategory} />
              </View>
              <ServiceListBottomSheet
                selectedService={category}
                list={list}
                filtering={places.filtering}
                isWaiting={ready.isWaitShown && !isSearchOpen && !isMenuOpen}
                isFavorites={isFavorites}
                reSearchAddress={map.reSearchAddress}
                onPressServiceListItem={choose}
                onPressPathGuide={guide}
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
            <SearchPanel
              places={places}
              input={input}
              headerBottom={headerBottom}
              isSearchOpen={isSearchOpen}
              onOpenSearch={() => {
                setIsMenuOpen(false);
                setIsSearchOpen(true);
              }}
              onCloseSearch={closeSearch}
              isMenuOpen={isMenuOpen}
              onMenu={(isOpen) => {
                // The keyboard would cover the end of the menu, and take the first tap on it.
                input.current?.blur();
                setIsMenuOpen(isOpen);
              }}
              onChoose={choose}
            />
          </>
        )}
      </View>
      <PathGuideBottomSheet {...apps} />
    </SubScreenView>
  );
}
