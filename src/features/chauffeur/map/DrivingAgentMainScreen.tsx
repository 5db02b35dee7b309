import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { useIsOnTop } from '@/core/useScreenStatus';
import { KVBaseModal } from '@/design-system/KVBaseModal';
import { LoadErrorLine } from '@/design-system/LoadError';
import { Sections } from '@/design-system/Sections';
import { openCardScanner, PaymentRegistrationSuggestBottomSheet } from '@/features/payment/shared';
import { lifecycle } from '@/platform/lifecycle';
import type { DrivingAgentLocation } from '../places/drivingAgentLocation';
import { useDrivingAgentFavoritePlace, useRecentCallLocationList } from '../places/queries';
import { useDrivingAgentSSEInstance } from '../useDrivingAgentSSEInstance';
import { ChauffeurMap, type ChauffeurMapHandle } from './ChauffeurMap';
import { DrivingAgentMainBottomSheet } from './DrivingAgentMainBottomSheet';
import { drivingAgentWebviewBridgeHandler as bridge } from './mapMessages';
import { regionNotice } from './regions';
import { leaveChauffeur, useEntry } from './useEntry';
import { isSamePlace, useMapPin } from './useMapPin';
import { usePositionPermission } from './usePositionPermission';
import { useTrip } from './useTrip';

/** The chauffeur's tab. The place below the map's pin is the departure of the next trip. */
export default function DrivingAgentMain() {
  const navigation = useNavigation();
  const map = useRef<ChauffeurMapHandle>(null);
  /** How often the page has loaded: each time it needs all messages again. */
  const [loads, setLoads] = useState(0);
  const startedLoad = useRef(0);
  const { isGranted, isMissing, closeNotice } = usePositionPermission(() => map.current?.reload());
  const { auth, isCardSuggested, closeCardSuggestion } = useEntry(isGranted);
  const { here, place, pin, address, onDrag, goTo, followPhone, goHere } = useMapPin({ map, isAsked: isGranted });
  const isOnTop = useIsOnTop();
  const [notice, setNotice] = useState<ReturnType<typeof regionNotice>>();
  const { data: favoritePlace } = useDrivingAgentFavoritePlace(['HOME', 'OFFICE']);
  const { data: recentArrivalLocationList } = useRecentCallLocationList();
  const departureLocation = place && { ...place, isCurrentPosition: !!here && isSamePlace(place, here) };
  const depart = (found: DrivingAgentLocation) => {
    pin(found);
    map.current?.tell(bridge.moveToLocation(found));
  };
  const { waypointLocation, setWaypoint, callTo, search, chooseFavorite } = useTrip(departureLocation, depart);

  useEffect(() => {
    if (!here || startedLoad.current === loads) return;
    startedLoad.current = loads;
    map.current?.tell(
      bridge.initializeMap(place ?? here),
      bridge.setCurrentLocation(here),
      bridge.setCenterMarkerType('DEPARTURE'),
    );
  }, [here, loads, place]);
  const isDriving = useDrivingAgentSSEInstance().callData?.call?.status === 'DRIVING';
  useEffect(() => {
    // The next trip starts without a waypoint, at the phone's position.
    if (!isDriving) return;
    setWaypoint(undefined);
    if (here) goTo(here);
    else pin(undefined);
  }, [isDriving, here, goTo, pin, setWaypoint]);
  useEffect(() => {
    if (isOnTop) void followPhone();
  }, [isOnTop, followPhone]);
  useEffect(() => {
    /** Also below a search, which the user may have left open at another place. */
    const isOpenTab = () => {
      const tabs = navigation.getState();
      return tabs?.routes[tabs.index]?.name === 'DrivingAgentTab';
    };
    return lifecycle.on((appState) => appState === 'active' && isOpenTab() && followPhone());
  }, [navigation, followPhone]);
  const region = address && regionNotice(address);
  // Not with each position of a phone that stays there: the user would read it at each return to the tab.
  useEffect(() => setNotice(region), [region]);

  return (
    <View style={{ flex: 1, overflow: 'hidden' }}>
      <Sections>
        <ChauffeurMap
          ref={map}
          onLoaded={() => {
            // The user can also choose a place if the phone's position is not known.
            map.current?.tell(bridge.setCenterMarkerType('DEPARTURE'));
            setLoads((count) => count + 1);
          }}
          onDrag={(dragged) => {
            onDrag(dragged);
            setNotice(regionNotice(dragged.address));
          }}
        />
        <DrivingAgentMainBottomSheet
          departureLocation={departureLocation}
          waypointLocation={waypointLocation}
          favoritePlace={favoritePlace}
          recentArrivalLocationList={recentArrivalLocationList}
          onSetCurrentLocationPress={goHere}
          onPressDepartureLocation={() => search('DEPARTURE', depart)}
          onPressWaypointLocation={() => search('WAYPOINT', setWaypoint)}
          onPressArrivalLocation={() => search('ARRIVAL', callTo)}
          onRemoveWaypointLocation={() => setWaypoint(undefined)}
          onPressLocationChipButton={(found) => (found ? callTo(found) : chooseFavorite())}
          onPressBookmarkListButton={chooseFavorite}
        >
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
        visible={isMissing}
        title={'[필수] 대리 서비스를\n이용하시려면 위치 권한을\n허용해 주세요'}
        desc="휴대폰 설정 > 카브린"
        cancelTitle="취소"
        onCancelPress={() => {
          void closeNotice(false);
          leaveChauffeur();
        }}
        confirmTitle="설정"
        onConfirmPress={() => closeNotice(true)}
      />
      <KVBaseModal
        title=""
        {...notice}
        visible={!!notice}
        confirmTitle="확인"
        onConfirmPress={() => {
          setNotice(undefined);
          closeCardSuggestion();
        }}
      />
    </View>
  );
}
