import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { goBack } from '@/core/navigation';
import { KVDivider } from '@/design-system/KVDivider';
import { KVLoadingModal } from '@/design-system/KVLoadingModal';
import { ServiceFilter } from '../filters/ServiceFilter';
import type { Filtering } from '../filters/useServiceFilters';
import type { ChosenPlace, NearbyPlace } from '../places';
import { SnapSheet } from '../sheet/SnapSheet';
import type { SnapRule } from '../sheet/snaps';
import { useSnaps } from '../sheet/useSnaps';
import { DiscoveredNearbyService } from './DiscoveredNearbyService';
import { FloatingButtons, LeftAddOns, ReSearchButton, RightAddOns } from './FloatingButtons';
import { ServiceList } from './ServiceList';
import { ShowMapButton } from './ShowMapButton';
import type { PlaceList } from './useFetchNearbyServiceList';

/** The sheet's lowest height, in design points. */
const LOWEST = 116;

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
  filtering: Filtering;
  /** A loading sign covers the screen until the list is there. */
  isWaiting: boolean;
  isFavorites: boolean;
  /** The name of the area to which the user has dragged the map; else empty. */
  reSearchAddress: string;
  onPressServiceListItem: (place: ChosenPlace) => unknown;
  onPressPathGuide: (place: NearbyPlace) => unknown;
  onPressToggleFavoritesList: () => unknown;
  onPressMyLocation: () => unknown;
  onPressReSearch: () => unknown;
  onCloseReSearchButton: () => unknown;
};

/** The sheet with the list of places, over the lower part of the map. */
export function ServiceListBottomSheet(props: Props) {
  const { selectedService, list, filtering, isFavorites, reSearchAddress, onCloseReSearchButton } = props;
  const { isFull, moveTo, sheet } = useSnaps(LOWEST, LIST_SNAPS);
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
          <FloatingButtons>
            <LeftAddOns
              isFavorites={isFavorites}
              onPressFavorites={props.onPressToggleFavoritesList}
              onPressMyLocation={props.onPressMyLocation}
            />
            {!!reSearchAddress && <ReSearchButton address={reSearchAddress} onPressReSearch={props.onPressReSearch} />}
            <RightAddOns onPress={show('full')} />
          </FloatingButtons>
        }
        grip={<DiscoveredNearbyService category={selectedService} count={list.data?.length} />}
      >
        <ServiceFilter category={selectedService} filtering={filtering} />
        <KVDivider size={12} />
        {/* The list has a loading sign of its own: one is enough. */}
        {(list.data || !props.isWaiting) && (
          <ServiceList
            category={selectedService}
            list={list}
            isCovered={isFull}
            onPress={props.onPressServiceListItem}
            onPressPathGuide={props.onPressPathGuide}
          />
        )}
      </SnapSheet>
      <KVLoadingModal
        visible={props.isWaiting}
        desc={'정보를 불러오는 중입니다\n잠시만 기다려주세요'}
        onBack={goBack}
      />
      {isFull && <ShowMapButton onPress={show('middle')} />}
    </>
  );
}
