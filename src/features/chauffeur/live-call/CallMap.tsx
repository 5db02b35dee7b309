import { useEffect, useRef, useState } from 'react';
import { ChauffeurMap, type ChauffeurMapHandle } from '../map/ChauffeurMap';
import { drivingAgentWebviewBridgeHandler as bridge } from '../map/mapMessages';
import type { DrivingAgentLocation } from '../places/drivingAgentLocation';
import type { ShownStatus } from './shownStatus';

type Trip = { departure: DrivingAgentLocation; arrival: DrivingAgentLocation; remaining: string };

const arrivalMarker = ({ arrival, remaining }: Trip) =>
  bridge.addMarker({ ...arrival, markerType: 'ARRIVAL', label: remaining });

/** The messages to the map page for each status, in this order. */
const SET_UP: Record<ShownStatus, (trip: Trip) => string[]> = {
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
  DRIVING: (trip) => [
    bridge.setCenterMarkerType(null),
    bridge.removeMarker('DEPARTURE'),
    arrivalMarker(trip),
    bridge.moveToLocation(trip.arrival),
    bridge.setMapDisable(true),
    bridge.setCallAnimationEnable(false),
  ],
};

/** The map of a call: it shows the departure until the drive begins, then the arrival. */
export function CallMap({ status, ...trip }: Trip & { status: ShownStatus }) {
  const map = useRef<ChauffeurMapHandle>(null);
  /** How often the page has loaded: each time it needs all messages again. */
  const [loads, setLoads] = useState(0);
  const latest = useRef(trip);
  latest.current = trip;
  const { remaining } = trip;

  useEffect(() => {
    if (loads === 0) return;
    const { departure, arrival } = latest.current;
    map.current?.tell(
      // The map moves at once: the messages of the status do so only after others.
      bridge.moveToLocation(status === 'DRIVING' ? arrival : departure),
      ...SET_UP[status](latest.current),
    );
  }, [status, loads]);
  useEffect(() => {
    if (status === 'DRIVING' && remaining) map.current?.tell(arrivalMarker(latest.current));
  }, [status, remaining]);

  return <ChauffeurMap ref={map} onLoaded={() => setLoads((count) => count + 1)} />;
}
