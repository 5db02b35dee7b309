import { useEffect, useRef, useState } from 'react';
import { ChauffeurMap, type ChauffeurMapHandle } from '../map/ChauffeurMap';
import { drivingAgentWebviewBridgeHandler as bridge } from '../map/mapMessages';
import type { DrivingAgentLocation } from '../places/drivingAgentLocation';
import type { ShownStatus } from './shownStatus';

type MapData = { departure: DrivingAgentLocation; arrival: DrivingAgentLocation; remainingTime: string };

const arrivalMarker = ({ arrival, remainingTime }: MapData) =>
  bridge.addMarker({ ...arrival, markerType: 'ARRIVAL', label: remainingTime });

/** The messages that set up the map page for each status, in the order in which they are sent. */
const SETUP_MESSAGES: Record<ShownStatus, (mapData: MapData) => string[]> = {
  WAIT: ({ departure }) => [
    bridge.removeMarker('ARRIVAL'),
    bridge.setCenterMarkerType('DEPARTURE'),
    bridge.setMapDisable(true),
    bridge.setCallAnimationEnable(true),
    bridge.moveToLocation(departure),
  ],
  TIMEOUT: ({ departure }) => [
    bridge.setCenterMarkerType('DEPARTURE'),
    bridge.setMapDisable(true),
    bridge.setCallAnimationEnable(false),
    bridge.moveToLocation(departure),
  ],
  DISPATCH: ({ departure }) => [
    bridge.setCenterMarkerType(null),
    bridge.moveToLocation(departure),
    bridge.setMapDisable(false),
    bridge.setCallAnimationEnable(false),
    bridge.addMarker({ ...departure, markerType: 'DEPARTURE' }),
  ],
  DRIVING: (mapData) => [
    bridge.setCenterMarkerType(null),
    bridge.removeMarker('DEPARTURE'),
    arrivalMarker(mapData),
    bridge.moveToLocation(mapData.arrival),
    bridge.setMapDisable(true),
    bridge.setCallAnimationEnable(false),
  ],
};

/** The map of a call: it shows the departure until the drive begins, then the arrival. */
export function CallMap({ status, ...mapData }: MapData & { status: ShownStatus }) {
  const map = useRef<ChauffeurMapHandle>(null);
  /** How often the page has loaded: after each load, the page needs all messages again. */
  const [loadCount, setLoadCount] = useState(0);
  const latestData = useRef(mapData);
  latestData.current = mapData;
  const { remainingTime } = mapData;

  useEffect(() => {
    if (loadCount === 0) return;
    const { departure, arrival } = latestData.current;
    map.current?.post(
      // Moves the map before anything on it changes: the set-up messages move it only after other changes.
      bridge.moveToLocation(status === 'DRIVING' ? arrival : departure),
      ...SETUP_MESSAGES[status](latestData.current),
    );
  }, [status, loadCount]);
  useEffect(() => {
    if (status === 'DRIVING' && remainingTime) map.current?.post(arrivalMarker(latestData.current));
  }, [status, remainingTime]);

  return <ChauffeurMap ref={map} onLoaded={() => setLoadCount((count) => count + 1)} />;
}
