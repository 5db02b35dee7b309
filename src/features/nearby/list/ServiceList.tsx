import { memo } from 'react';
import { FlatList } from 'react-native';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { Loaded } from '@/design-system/Loaded';
import { RowGuard } from '@/design-system/RowGuard';
import { useKVStyles } from '@/design-system/scaling';
import { type ChosenPlace, type NearbyPlace, placeIdOf } from '../places';
import { EmptyListItem } from './EmptyListItem';
import { ServiceListItem } from './ServiceListItem';
import type { PlaceList } from './useFetchNearbyServiceList';
import { useShownPlaces } from './useShownPlaces';

type Props = {
  category: NearbyServiceCategory;
  list: PlaceList;
  /** A button covers the end of the list. */
  isCovered: boolean;
  onPress: (place: ChosenPlace) => unknown;
  onPressPathGuide: (place: NearbyPlace) => unknown;
};

/** The list of places. */
export const ServiceList = memo(function ServiceList({ category, list, isCovered, onPress, onPressPathGuide }: Props) {
  const { adjustScale } = useKVStyles();
  const shown = useShownPlaces(category, list);
  if (shown.isNotDrawnYet) return null;
  return (
    <Loaded query={shown} what="주변 정보를">
      {(places) => (
        <FlatList
          data={places}
          keyExtractor={(place) => String(placeIdOf(place))}
          renderItem={({ item, index }) => (
            <RowGuard>
              <ServiceListItem
                category={shown.category}
                place={item}
                isNearest={index === 0}
                onPress={onPress}
                onPressPathGuide={onPressPathGuide}
              />
            </RowGuard>
          )}
          ListEmptyComponent={<EmptyListItem selectedService={shown.category} />}
          bounces={false}
          nestedScrollEnabled
          showsVerticalScrollIndicator={false}
          // Few rows at a time: on a slow phone more of them would make the list stutter.
          initialNumToRender={4}
          maxToRenderPerBatch={3}
          windowSize={7}
          contentContainerStyle={
            places.length === 0 ? { flexGrow: 1 } : isCovered && { paddingBottom: adjustScale(64) }
          }
        />
      )}
    </Loaded>
  );
});
