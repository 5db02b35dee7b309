import { memo } from 'react';
import { FlatList } from 'react-native';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { QueryView } from '@/design-system/QueryView';
import { useKVStyles } from '@/design-system/scaling';
import type { Filters } from '../filters/filters';
import { type NearbyPlace, type PlaceSelection, placeIdOf } from '../places';
import { EmptyListItem } from './EmptyListItem';
import { ServiceListItem } from './ServiceListItem';
import { useDeferredPlaces } from './useDeferredPlaces';
import type { PlaceList } from './useFetchNearbyServiceList';

type Props = {
  category: NearbyServiceCategory;
  filters: Filters;
  list: PlaceList;
  /** "지도로 보기" covers the end of the list: the list then gets room below its last row. */
  isCovered: boolean;
  onPress: (place: PlaceSelection) => unknown;
  onPressPathGuide: (place: NearbyPlace) => unknown;
};

/** The list of places. */
export const ServiceList = memo(function ServiceList(props: Props) {
  const { category, filters, list, isCovered, onPress, onPressPathGuide } = props;
  const { adjustScale } = useKVStyles();
  const deferredList = useDeferredPlaces(category, list, filters);
  // `QueryView` would show its spinner for this short moment.
  if (deferredList.isFirstDrawPending) return null;
  return (
    <QueryView query={deferredList} errorSubject="주변 정보를">
      {(places) => (
        <FlatList
          // Another list begins at its top.
          key={`${deferredList.category}${JSON.stringify(deferredList.filters)}`}
          data={places}
          keyExtractor={(place) => String(placeIdOf(place))}
          renderItem={({ item, index }) => (
            <ServiceListItem
              category={deferredList.category}
              place={item}
              isNearest={index === 0}
              onPress={onPress}
              onPressPathGuide={onPressPathGuide}
            />
          )}
          ListEmptyComponent={<EmptyListItem selectedService={deferredList.category} />}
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
    </QueryView>
  );
});
