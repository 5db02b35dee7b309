import { useEffect, useRef, useState } from 'react';
import { ChauffeurMap, type ChauffeurMapHandle } from '../map/ChauffeurMap';
import { drivingAgentWebviewBridgeHandler as bridge } from '../map/mapMessages';
import type { Trip } from '../routes';

/** Milliseconds that the page still needs after it has loaded, before it can draw a route. */
const DRAW_DELAY = 300;

/** The map with the route from departure to arrival. */
export function RouteMap({ departureLocation, arrivalLocation }: Trip) {
  const map = useRef<ChauffeurMapHandle>(null);
  const [isReady, setReady] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  useEffect(() => {
    if (!isReady) return;
    map.current?.post(
      bridge.addMarker({ ...departureLocation, markerType: 'DEPARTURE' }),
      bridge.addMarker({ ...arrivalLocation, markerType: 'ARRIVAL' }),
      bridge.drawRoute({ start: departureLocation, end: arrivalLocation }),
    );
  }, [isReady, departureLocation, arrivalLocation]);

  const initializeMap = (isMapLoaded: boolean) => {
    map.current?.post(bridge.initializeMap(departureLocation));
    // When the page has loaded again, markers and route have to be drawn again.
    setReady(false);
    clearTimeout(timer.current);
    if (isMapLoaded) timer.current = setTimeout(() => setReady(true), DRAW_DELAY);
  };
  return <ChauffeurMap ref={map} onLoaded={initializeMap} />;
}
