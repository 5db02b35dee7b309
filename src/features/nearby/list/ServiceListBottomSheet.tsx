import { useLayoutEffect } from 'react';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { goBack } from '@/core/navigation';
import { KVDivider } from '@/design-system/KVDivider';
import { KVLoadingModal } from '@/design-system/KVLoadingModal';
import { catchSecondTap } from '@/design-system/overlay/secondTap';
import { ServiceFilter } from '../filters/ServiceFilter';
import type { FilterState } from '../filters/useServiceFilters';
import type { NearbyPlace, PlaceSelection } from '../places';
import { SnapSheet } from '../sheet/SnapSheet';
import type { SnapRule } from '../sheet/snaps';
import { useSnaps } from '../sheet/useSnaps';
import { DiscoveredNearbyService } from './DiscoveredNearbyService';
import { FloatingButtons, LeftAddOns, ReSearchButton, RightAddOns } from './FloatingButtons';
import { ServiceList } from './ServiceList';
import { ShowMapButton } from './ShowMapButton';
import type { PlaceList } from './useFetchNearbyServiceList';

/** The sheet's lowest height, in design points. */
const COLLAPSED_HEIGHT = 116;

export const LIST_SNAPS: SnapRule = {
  threshold: 40,
  to: {
    // The height after a long drag down, a short one down, a short one up, and a long one up. A short drag beyond an end,
    // up from "full" or down from "collapsed", leads to the middle.
    full: ['middle', 'full', 'middle', 'full'],
    middle: ['collapsed', 'middle', 'middle', 'full'],
    collapsed: ['collapsed', 'middle', 'collapsed', 'middle'],
  },
};

type Props = {
  selectedService: NearbyServiceCategory;
  list: PlaceList;
  filterState: FilterState;
  /** A loading indicator covers the screen until the list has loaded. */
  isWaiting: boolean;
  isFavorites: boolean;
  /** The name of the area to which the user has dragged the map; else empty. */
  reSearchAddress: string;
  onPressServiceListItem: (place: PlaceSelection) => unknown;
  onPressPathGuide: (place: NearbyPlace) => unknown;
  onPressToggleFavoritesList: () => unknown;
  onPressMyLocation: () => unknown;
  onPressReSearch: () => unknown;
  onCloseReSearchButton: () => unknown;
};

/** The sheet with the list of places, over the lower part of the map. */
export function ServiceListBottomSheet(props: Props) {
  const { selectedService, list, filterState, isFavorites, reSearchAddress, onCloseReSearchButton } = props;
  const { isFull, moveTo, sheet } = useSnaps(COLLAPSED_HEIGHT, LIST_SNAPS);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a row or the map comes under the finger that has pressed a button
  useLayoutEffect(() => catchSecondTap, [isFull, reSearchAddress]);
  const handleMove = (snap: 'full' | 'middle') => () => {
    moveTo(snap);
    onCloseReSearchButton();
  };
  return (
    <>
      <SnapSheet
        {...sheet}
        isFull={isFull}
        floatingContent={
          <FloatingButtons>
            <LeftAddOns
              isFavorites={isFavorites}
              onPressFavorites={props.onPressToggleFavoritesList}
              onPressMyLocation={props.onPressMyLocation}
            />
            {!!reSearchAddress && <ReSearchButton address={reSearchAddress} onPressReSearch={props.onPressReSearch} />}
            <RightAddOns onPress={handleMove('full')} />
          </FloatingButtons>
        }
        dragHandle={<DiscoveredNearbyService category={selectedService} count={list.data?.length} />}
      >
        <ServiceFilter category={selectedService} filterState={filterState} />
        <KVDivider size={12} />
        {/* The list has a loading indicator of its own: only one is shown. */}
        {(list.data || !props.isWaiting) && (
          <ServiceList
            category={selectedService}
            filters={filterState.filters}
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
      {isFull && <ShowMapButton onPress={handleMove('middle')} />}
    </>
  );
}
