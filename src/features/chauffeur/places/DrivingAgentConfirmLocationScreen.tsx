import { useRef } from 'react';
import { View } from 'react-native';
import { goBack, type ScreenProps } from '@/core/navigation';
import { KVText } from '@/design-system/KVText';
import { Loading } from '@/design-system/Loading';
import { Button } from '@/design-system/ui-kit';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { ChauffeurMap, type ChauffeurMapHandle } from '../map/ChauffeurMap';
import { CurrentLocationButton } from '../map/CurrentLocationButton';
import { DrivingAgentBottomSheet } from '../map/DrivingAgentBottomSheet';
import { DrivingAgentMapHeader } from '../map/DrivingAgentMapHeader';
import { drivingAgentWebviewBridgeHandler as bridge } from '../map/mapMessages';
import { useMapPin } from '../map/useMapPin';
import type { CenterMarkerType } from '../mapMessages.types';
import type { PlaceKind } from '../routes';
import { nameOf } from './drivingAgentLocation';

const PINS: Record<PlaceKind, CenterMarkerType> = {
  DEPARTURE: 'DEPARTURE',
  ARRIVAL: 'ARRIVAL',
  WAYPOINT: 'WAYPOINT',
  HOME: 'SETTING',
  OFFICE: 'SETTING',
};
const LABELS: Partial<Record<PlaceKind, string>> = { DEPARTURE: '출발지 ', ARRIVAL: '도착지 ', WAYPOINT: '경유지 ' };

/** Shows a selected place on the map, where the user can correct and confirm it. */
export default function DrivingAgentConfirmLocationScreen({
  navigation,
  route,
}: ScreenProps<'DrivingAgentConfirmLocation'>) {
  const { adjustScale, gray500 } = useResponsiveStyle();
  const { selectedLocation, type, onConfirmLocation } = route.params;
  const map = useRef<ChauffeurMapHandle>(null);
  const pin = useMapPin({ map, initialPlace: selectedLocation });
  const { phonePosition, place, onDragEnd, onDrag, withPlace, moveToPhone } = pin;

  const initializeMap = () =>
    map.current?.post(
      // `place` is undefined while the address at the phone is looked up: the user may have pressed
      // `CurrentLocationButton` before the map has loaded.
      bridge.initializeMap(place ?? phonePosition ?? selectedLocation),
      ...(phonePosition ? [bridge.setCurrentLocation(phonePosition)] : []),
      bridge.setCenterMarkerType(PINS[type]),
    );
  return (
    <View style={{ flex: 1, overflow: 'hidden' }}>
      <ChauffeurMap ref={map} onLoaded={initializeMap} onDragEnd={onDragEnd} onDrag={onDrag} />
      <DrivingAgentMapHeader backButtonType="BACK" onPressBack={goBack} />
      <DrivingAgentBottomSheet floating={<CurrentLocationButton top={48} onPress={moveToPhone} />}>
        <View style={{ minHeight: adjustScale(52), justifyContent: 'center' }}>
          {place ? (
            <KVText b2 weight="700" numberOfLines={2}>
              {nameOf(place)}
            </KVText>
          ) : (
            <Loading size={24} />
          )}
          {!!place?.buildingName && (
            <KVText b4 color={gray500} numberOfLines={2}>
              {place.address}
            </KVText>
          )}
        </View>
        <Button
          text={`${LABELS[type] ?? ''}설정하기`}
          disabled={!place}
          // `onConfirmLocation` closes this and other screens: a second tap would close too many.
          onPress={() =>
            withPlace((newPlace) => (newPlace && navigation.isFocused() ? onConfirmLocation(newPlace) : undefined))
          }
          containerStyle={{ marginTop: adjustScale(20) }}
        />
      </DrivingAgentBottomSheet>
    </View>
  );
}
