import { type ReactNode, type Ref, startTransition } from 'react';
import { StyleSheet, View } from 'react-native';
import { goBack } from '@/core/navigation';
import type { FieldInputRef } from '@/design-system/FieldInput';
import { KeyboardAvoidingView } from '@/design-system/KeyboardAvoiding';
import { useKVTheme } from '@/design-system/theme';
import { touchThrough } from '@/design-system/touchThrough';
import type { PlaceSelection } from '../places';
import { NearbyServiceSearchBar } from '../search/NearbyServiceSearchBar';
import { SearchNearbyServiceHeader } from '../search/SearchNearbyServiceHeader';
import { SearchServiceResultMenu } from '../search/SearchServiceResultMenu';
import { ServiceCategoryMenu } from '../search/ServiceCategoryMenu';
import type { NearbyPlaces } from './useNearbyPlaces';

type Props = {
  places: NearbyPlaces;
  searchInput: Ref<FieldInputRef>;
  /** In points from the top of the screen. */
  headerBottom: number;
  isSearchOpen: boolean;
  onOpenSearch: () => void;
  onCloseSearch: () => void;
  isCategoryMenuOpen: boolean;
  onToggleMenu: (isOpen: boolean) => void;
  onSelectPlace: (place: PlaceSelection) => unknown;
  /** List and map's buttons, below the header: screen readers find its field before the many places. */
  children: ReactNode;
  /** Leaves only the children. */
  isHidden: boolean;
};

/** The header with the search field. It opens the search results or the menu of categories over its children. */
export function SearchPanel(props: Props) {
  const {
    places,
    searchInput,
    headerBottom,
    isSearchOpen,
    onOpenSearch,
    onCloseSearch,
    isCategoryMenuOpen,
    onToggleMenu,
    onSelectPlace,
    children,
    isHidden,
  } = props;
  const { category, setCategory, name, setName, list, search } = places;
  const { white } = useKVTheme();
  return (
    <>
      {!isHidden && (
        <SearchNearbyServiceHeader onPress={isSearchOpen ? onCloseSearch : goBack}>
          <NearbyServiceSearchBar
            ref={searchInput}
            category={category}
            value={name}
            autoFocus={isSearchOpen}
            isOpenSearchResultMenu={isSearchOpen}
            onPressCategory={() => onToggleMenu(!isCategoryMenuOpen)}
            onChange={setName}
            onFocus={() => startTransition(onOpenSearch)}
          />
        </SearchNearbyServiceHeader>
      )}
      {children}
      {!isHidden && (
        <>
          {/* Drawn before the search opens: added while the keyboard rises, it would take that for lower than it gets. */}
          <KeyboardAvoidingView
            behavior="padding"
            style={[
              StyleSheet.absoluteFill,
              { top: headerBottom },
              isSearchOpen ? { backgroundColor: white } : touchThrough,
            ]}
          >
            {isSearchOpen && (
              <SearchServiceResultMenu
                query={name}
                category={category}
                location={search.location}
                list={list}
                onPressServiceListItem={onSelectPlace}
              />
            )}
          </KeyboardAvoidingView>
          {isCategoryMenuOpen && (
            <View style={[StyleSheet.absoluteFill, { top: headerBottom }]}>
              <ServiceCategoryMenu
                selectedService={category}
                onPress={(newCategory) =>
                  startTransition(() => {
                    setCategory(newCategory);
                    onToggleMenu(false);
                  })
                }
              />
            </View>
          )}
        </>
      )}
    </>
  );
}
