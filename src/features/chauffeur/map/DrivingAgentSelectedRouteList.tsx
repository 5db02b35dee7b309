import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useKVTheme } from '@/design-system/theme';
import { Button } from '@/design-system/ui-kit';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { type DrivingAgentLocation, nameOf } from '../places/drivingAgentLocation';

const createStyles = ({ adjustScale, gray900 }: StyleValues) =>
  ({
    row: { flexDirection: 'row', alignItems: 'center', gap: adjustScale(12), minHeight: adjustScale(60) },
    text: { flex: 1, alignSelf: 'stretch', justifyContent: 'center' },
    box: { paddingHorizontal: adjustScale(16), borderWidth: 1.5, borderRadius: adjustScale(12), borderColor: gray900 },
    add: { paddingHorizontal: adjustScale(12) },
  }) as const;

type RowProps = { onPress: () => unknown; style?: StyleProp<ViewStyle>; children: ReactNode; rightElement?: ReactNode };

function Row({ onPress, style, children, rightElement }: RowProps) {
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <View style={[styles.row, style]}>
      <KVPressable onPress={onPress} style={styles.text}>
        {children}
      </KVPressable>
      {rightElement}
    </View>
  );
}

function PlaceText({ label, name }: { label: string; name: string }) {
  const { gray500 } = useKVTheme();
  return (
    <KVText b4 weight="600" numberOfLines={2}>
      <KVText b4 color={gray500}>
        {`${label} `}
      </KVText>
      {name}
    </KVText>
  );
}

type Props = {
  departureLocation?: DrivingAgentLocation;
  waypointLocation?: DrivingAgentLocation;
  arrivalLocation?: DrivingAgentLocation;
  onPressDepartureLocation: () => unknown;
  onPressWaypointLocation: () => unknown;
  onPressArrivalLocation: () => unknown;
  onRemoveWaypointLocation: () => unknown;
  containerStyle?: StyleProp<ViewStyle>;
};

/** Departure, waypoint and arrival of a trip. Without an arrival it asks for one. */
export function DrivingAgentSelectedRouteList(props: Props) {
  const { departureLocation, waypointLocation, arrivalLocation } = props;
  const { styles, white, gray100, gray400 } = useResponsiveStyle(createStyles);
  const topBorder = { borderTopWidth: 1, borderTopColor: gray100 };
  const positionLabel = departureLocation?.isCurrentPosition ? '현위치 : ' : '';
  const addWaypoint = !waypointLocation && (
    <Button
      text="+ 경유"
      variant="solid-secondary"
      size={32}
      onPress={props.onPressWaypointLocation}
      containerStyle={styles.add}
    />
  );
  return (
    <View style={[{ backgroundColor: white }, props.containerStyle]}>
      <Row onPress={props.onPressDepartureLocation}>
        <PlaceText label="출발" name={positionLabel + nameOf(departureLocation)} />
      </Row>
      {waypointLocation && (
        <Row
          onPress={props.onPressWaypointLocation}
          style={topBorder}
          rightElement={
            <KVIconButton icon="icon-close-circle-24" label="경유지 삭제" onPress={props.onRemoveWaypointLocation} />
          }
        >
          <PlaceText label="경유" name={nameOf(waypointLocation)} />
        </Row>
      )}
      {arrivalLocation ? (
        <Row onPress={props.onPressArrivalLocation} style={topBorder} rightElement={addWaypoint}>
          <PlaceText label="도착" name={nameOf(arrivalLocation)} />
        </Row>
      ) : (
        <Row onPress={props.onPressArrivalLocation} style={styles.box} rightElement={addWaypoint}>
          <KVText b4 color={gray400}>
            도착지 입력
          </KVText>
        </Row>
      )}
    </View>
  );
}
