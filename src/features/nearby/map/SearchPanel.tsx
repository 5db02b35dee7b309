import { type Ref, startTransition } from 'react';
import { StyleSheet, View } from 'react-native';
import { goBack } from '@/core/navigation';
import type { FieldInputRef } from '@/design-system/FieldInput';
import type { ChosenPlace } from '../places';
import { NearbyServiceSearchBar } from '../search/NearbyServiceSearchBar';
import { SearchNearbyServiceHeader } from '../search/SearchNearbyServiceHeader';
import { SearchServiceResultMenu } from '../search/SearchServiceResultMenu';
import { ServiceCategoryMenu } from '../search/ServiceCategoryMenu';
import type { NearbyPlaces } from './useNearbyPlaces';

type Props = {
  places: NearbyPlaces;
  input: Ref<FieldInputRef>;
  /** In points from the top of the screen. */
  headerBottom: number;
  isSearchOpen: boolean;
  onOpenSearch: () => void;
  onCloseSearch: () => void;
  isMenuOpen: boolean;
  onMenu: (isOpen: boolean) => void;
  onChoose: (place: ChosenPlace) => unknown;
};

/** The header with the search field. It opens the search results or the menu of categories over list and map. */
export function SearchPanel(props: Props) {
  const { places, input, headerBottom, isSearchOpen, onOpenSearch, onCloseSearch, isMenuOpen, onMenu, onChoose } =
    props;
  const { category, setCategory, name, setName, list } = places;
  return (
    <>
      {isSearchOpen && (
        <View style={[StyleSheet.absoluteFill, { top: headerBottom }]}>
          <SearchServiceResultMenu query={name} category={category} list={list} onPressServiceListItem={onChoose} />
        </View>
      )}
      <SearchNearbyServiceHeader onPress={isSearchOpen ? onCloseSearch : goBack}>
        <NearbyServiceSearchBar
          ref={input}
          category={category}
          value={name}
          autoFocus={isSearchOpen}
          isOpenSearchResultMenu={isSearchOpen}
          onPressCategory={() => onMenu(!isMenuOpen)}
          onChange={setName}
          onFocus={() => startTransition(onOpenSearch)}
        />
      </SearchNearbyServiceHeader>
      {isMenuOpen && (
        <View style={[StyleSheet.absoluteFill, { top: headerBottom }]}>
          <ServiceCategoryMenu
            selectedService={category}
            onPress={(next) =>
              startTransition(() => {
                setCategory(next);
                onMenu(false);
              })
            }
          />
        </View>
      )}
    </>
  );
}
