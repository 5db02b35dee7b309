import { useRef } from 'react';
import { View } from 'react-native';
import { goBack, type ScreenProps } from '@/core/navigation';
import { KVText } from '@/design-system/KVText';
import { Loading } from '@/design-system/Loading';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { Button } from '@/design-system/ui-kit';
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
const WORDS: Partial<Record<PlaceKind, string>> = { DEPARTURE: '출발지 ', ARRIVAL: '도착지 ', WAYPOINT: '경유지 ' };

/** Shows a chosen place on the map, where the user can correct it. */
export default function DrivingAgentConfirmLocationScreen({
  navigation,
  route,
}: ScreenProps<'DrivingAgentConfirmLocation'>) {
  const { adjustScale } = useKVStyles();
  const { selectedLocation, type, onConfirmLocation } = route.params;
  const { gray500 } = useKVTheme();
  const map = useRef<ChauffeurMapHandle>(null);
  const { here, place, onDrag, goHere } = useMapPin({ map, first: selectedLocation });

  const begin = () =>
    map.current?.tell(
      bridge.initializeMap(place ?? here ?? selectedLocation),
      ...(here ? [bridge.setCurrentLocation(here)] : []),
      bridge.setCenterMarkerType(PINS[type]),
    );
  return (
    <View style={{ flex: 1, overflow: 'hidden' }}>
      <ChauffeurMap ref={map} onLoaded={begin} onDrag={onDrag} />
      <DrivingAgentMapHeader backButtonType="BACK" onPressBack={goBack} />
      <DrivingAgentBottomSheet floating={<CurrentLocationButton top={48} onPress={goHere} />}>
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
          text={`${WORDS[type] ?? ''}설정하기`}
          disabled={!place}
          // The caller closes the screens: a second tap would close too many.
          onPress={() => (place && navigation.isFocused() ? onConfirmLocation(place) : undefined)}
          containerStyle={{ marginTop: adjustScale(20) }}
        />
      </DrivingAgentBottomSheet>
    </View>
  );
}
