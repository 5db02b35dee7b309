import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { KVDivider } from '@/design-system/KVDivider';
import type { Filters } from '../filters/filters';
import type { FilterType } from '../filters/filterTable';
import { ServiceFilter } from '../filters/ServiceFilter';
import type { ChosenPlace, NearbyPlace } from '../places';
import { SnapSheet } from '../sheet/SnapSheet';
import type { SnapRule } from '../sheet/snaps';
import { useSnaps } from '../sheet/useSnaps';
import { DiscoveredNearbyService } from './DiscoveredNearbyService';
import { LeftAddOns, ReSearchButton, RightAddOns } from './FloatingButtons';
import { ServiceList } from './ServiceList';
import { ShowMapButton } from './ShowMapButton';
import type { PlaceList } from './useFetchNearbyServiceList';

export const LIST_SNAPS: SnapRule = {
  threshold: 40,
  to: {
    full: ['middle', 'full', 'middle', 'full'],
    middle: ['collapsed', 'middle', 'middle', 'full'],
    collapsed: ['collapsed', 'middle', 'collapsed', 'middle'],
  },
};

type Props = {
  selectedService: NearbyServiceCategory;
  list: PlaceList;
  filters: Filters;
  isFavorites: boolean;
  /** Where the map has been dragged to; empty while it stands where the list is from. */
  reSearchAddress: string;
  onPressServiceFilter: (type: FilterType) => unknown;
  onPressServiceListItem: (place: ChosenPlace) => unknown;
  onPressPathGuide: (place: NearbyPlace) => unknown;
  onPressToggleFavoritesList: () => unknown;
  onPressMyLocation: () => unknown;
  onPressReSearch: () => unknown;
  onCloseReSearchButton: () => unknown;
};

/** The places around, over the lower part of the map. */
export function ServiceListBottomSheet(props: Props) {
  const { selectedService, list, filters, isFavorites, reSearchAddress, onCloseReSearchButton } = props;
  const { isFull, moveTo, sheet } = useSnaps(116, LIST_SNAPS);
  const show = (snap: 'full' | 'middle') => () => {
    moveTo(snap);
    onCloseReSearchButton();
  };
  return (
    <>
      <SnapSheet
        {...sheet}
        isFull={isFull}
        floating={
          <>
            <LeftAddOns
              isFavorites={isFavorites}
              onPressFavorites={props.onPressToggleFavoritesList}
              onPressMyLocation={props.onPressMyLocation}
            />
            {!!reSearchAddress && <ReSearchButton address={reSearchAddress} onPressReSearch={props.onPressReSearch} />}
            <RightAddOns onPress={show('full')} />
          </>
        }
        grip={<DiscoveredNearbyService category={selectedService} count={list.data?.length} />}
      >
        <ServiceFilter category={selectedService} filters={filters} onPressServiceFilter={props.onPressServiceFilter} />
        <KVDivider size={12} />
        <ServiceList
          category={selectedService}
          list={list}
          isCovered={isFull}
          onPress={props.onPressServiceListItem}
          onPressPathGuide={props.onPressPathGuide}
        />
      </SnapSheet>
      {isFull && <ShowMapButton onPress={show('middle')} />}
    </>
  );
}
