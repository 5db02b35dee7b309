import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { openNewCarTab } from '@/core/navigation';
import { useIsOnTop } from '@/core/useScreenStatus';
import { KVBaseModal } from '@/design-system/KVBaseModal';
import { LoadErrorLine } from '@/design-system/LoadError';
import { Sections } from '@/design-system/Sections';
import { openCardScanner, PaymentRegistrationSuggestBottomSheet } from '@/features/payment/shared';
import { lifecycle } from '@/platform/lifecycle';
import { onCallMessage } from '../call/liveCall';
import type { DrivingAgentLocation } from '../places/drivingAgentLocation';
import { useDrivingAgentFavoritePlace, useRecentCallLocationList } from '../places/queries';
import { ChauffeurMap, type ChauffeurMapHandle } from './ChauffeurMap';
import { DrivingAgentMainBottomSheet } from './DrivingAgentMainBottomSheet';
import { ExactPositionNotice } from './ExactPositionNotice';
import { drivingAgentWebviewBridgeHandler as bridge } from './mapMessages';
import { regionNotice } from './regions';
import { useDriveStart } from './useDriveStart';
import { useEntryChecks } from './useEntryChecks';
import { isSamePlace, useMapPin } from './useMapPin';
import { usePositionPermission } from './usePositionPermission';
import { useTrip } from './useTrip';

/** The chauffeur's tab. The place below the map's pin is the departure of the next trip. */
export default function DrivingAgentMain() {
  const navigation = useNavigation();
  const map = useRef<ChauffeurMapHandle>(null);
  /** How often the page has loaded: after each load, the page needs all messages again. */
  const [loadCount, setLoadCount] = useState(0);
  /** The load after which the page was last set up. */
  const initializedLoad = useRef(0);
  const { isGranted, isPermissionNoticeOpen, closePermissionNotice } = usePositionPermission({
    onLateGrant: () => map.current?.reload(),
  });
  const { auth, isCardSuggested, closeCardSuggestion } = useEntryChecks(isGranted);
  const pin = useMapPin({ map, canReadPosition: isGranted });
  const { phonePosition, roughPosition, place, pinPlace, address, onDrag, moveMapTo, followPhone, moveToPhone } = pin;
  const isOnTop = useIsOnTop();
  const [visibleNotice, setVisibleNotice] = useState<ReturnType<typeof regionNotice>>();
  const { data: favoritePlace } = useDrivingAgentFavoritePlace(['HOME', 'OFFICE']);
  const { data: recentArrivalLocationList } = useRecentCallLocationList();
  const departureLocation = place && {
    ...place,
    isCurrentPosition: !!phonePosition && isSamePlace(place, phonePosition),
  };
  const setDeparture = (departure: DrivingAgentLocation) => {
    pinPlace(departure);
    map.current?.post(bridge.moveToLocation(departure));
  };
  const { waypointLocation, setWaypoint, selectArrival, openSearch, openFavorites } = useTrip(
    departureLocation,
    setDeparture,
  );

  useEffect(() => {
    if (!phonePosition || initializedLoad.current === loadCount) return;
    initializedLoad.current = loadCount;
    map.current?.post(
      bridge.initializeMap(place ?? phonePosition),
      bridge.setCurrentLocation(phonePosition),
      bridge.setCenterMarkerType('DEPARTURE'),
    );
  }, [phonePosition, loadCount, place]);
  const isPlaceUnknown = !place;
  useEffect(() => {
    // The user sets the departure: the map begins in the right region.
    if (roughPosition && isPlaceUnknown && loadCount > 0) map.current?.post(bridge.initializeMap(roughPosition));
  }, [roughPosition, isPlaceUnknown, loadCount]);
  useDriveStart(() => {
    // The next trip starts without a waypoint, at the phone's position.
    setWaypoint(undefined);
    if (phonePosition) moveMapTo(phonePosition);
    else pinPlace(undefined);
  });
  // Nor does a cancelled trip leave its waypoint to the next one.
  useEffect(() => onCallMessage(({ type }) => type === 'CALL_CANCELED' && setWaypoint(undefined)), [setWaypoint]);
  useEffect(() => {
    if (isOnTop) void followPhone();
  }, [isOnTop, followPhone]);
  useEffect(() => {
    /** True also while a search covers the tab: the user may have left the search open and gone to another place. */
    const isOpenTab = () => {
      const tabs = navigation.getState();
      return tabs?.routes[tabs.index]?.name === 'DrivingAgentTab';
    };
    return lifecycle.on((appState) => appState === 'active' && isOpenTab() && followPhone());
  }, [navigation, followPhone]);
  const placeNotice = address && regionNotice(address);
  // `regionNotice` returns the same object for all places of a region, so the notice opens once there, not at each
  // return to the tab. After a drag by the user it opens again.
  useEffect(() => setVisibleNotice(placeNotice), [placeNotice]);

  return (
    <View style={{ flex: 1, overflow: 'hidden' }}>
      <Sections>
        <ChauffeurMap
          ref={map}
          onLoaded={() => {
            // The effect above sets the map up only once the phone's position is known. Without it the user can choose a
            // place too: the map needs the pin, and when it loads again, it has to go back there.
            if (place && !phonePosition) map.current?.post(bridge.initializeMap(place));
            map.current?.post(bridge.setCenterMarkerType('DEPARTURE'));
            setLoadCount((count) => count + 1);
          }}
          onDragEnd={pin.onDragEnd}
          onDrag={(drag) => {
            onDrag(drag);
            setVisibleNotice(regionNotice(drag.address));
          }}
        />
        <DrivingAgentMainBottomSheet
          departureLocation={departureLocation}
          waypointLocation={waypointLocation}
          favoritePlace={favoritePlace}
          recentArrivalLocationList={recentArrivalLocationList}
          onSetCurrentLocationPress={moveToPhone}
          onPressDepartureLocation={() => openSearch('DEPARTURE', setDeparture)}
          onPressWaypointLocation={() => openSearch('WAYPOINT', setWaypoint)}
          onPressArrivalLocation={() => openSearch('ARRIVAL', selectArrival)}
          onRemoveWaypointLocation={() => setWaypoint(undefined)}
          onPressLocationChipButton={(savedPlace) =>
            savedPlace ? pin.withPlace(() => selectArrival(savedPlace)) : openFavorites()
          }
          onPressBookmarkListButton={openFavorites}
        >
          {roughPosition && !place && <ExactPositionNotice />}
          {auth.isLoadingError && <LoadErrorLine errorSubject="대리호출 정보를" onRetry={auth.refetch} />}
        </DrivingAgentMainBottomSheet>
      </Sections>
      <PaymentRegistrationSuggestBottomSheet
        visible={isCardSuggested}
        description={'결제 수단을 미리 등록하면\n대리 호출 이용이 더욱 편리해져요'}
        onPressRegisterPayment={openCardScanner}
        onClose={closeCardSuggestion}
      />
      <KVBaseModal
        visible={isPermissionNoticeOpen}
        title={'[필수] 대리 서비스를\n이용하시려면 위치 권한을\n허용해 주세요'}
        desc="휴대폰 설정 > 카브린"
        cancelTitle="취소"
        onCancelPress={() => {
          void closePermissionNotice({ opensSettings: false });
          openNewCarTab();
        }}
        confirmTitle="설정"
        onConfirmPress={() => closePermissionNotice({ opensSettings: true })}
      />
      <KVBaseModal
        title=""
        {...visibleNotice}
        visible={!!visibleNotice}
        confirmTitle="확인"
        onConfirmPress={() => {
          setVisibleNotice(undefined);
          // One tap clears the map: the suggestion of a card may have opened too, behind the notice.
          closeCardSuggestion();
        }}
      />
    </View>
  );
}
