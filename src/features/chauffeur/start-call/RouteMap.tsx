import { useEffect, useRef, useState } from 'react';
import { ChauffeurMap, type ChauffeurMapHandle } from '../map/ChauffeurMap';
import { drivingAgentWebviewBridgeHandler as bridge } from '../map/mapMessages';
import type { Trip } from '../routes';

/** Milliseconds that the page needs after its start before it draws a route. */
const SETTLING = 300;

/** The map with the route from departure to arrival. */
export function RouteMap({ departureLocation, arrivalLocation }: Trip) {
  const map = useRef<ChauffeurMapHandle>(null);
  const [isReady, setReady] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  useEffect(() => {
    if (!isReady) return;
    map.current?.tell(
      bridge.addMarker({ ...departureLocation, markerType: 'DEPARTURE' }),
      bridge.addMarker({ ...arrivalLocation, markerType: 'ARRIVAL' }),
      bridge.drawRoute({ start: departureLocation, end: arrivalLocation }),
    );
  }, [isReady, departureLocation, arrivalLocation]);

  const begin = (isMapLoaded: boolean) => {
    map.current?.tell(bridge.initializeMap(departureLocation));
    // A page that has loaded again has lost what was drawn.
    setReady(false);
    clearTimeout(timer.current);
    timer.current = setTimeout(setReady, SETTLING, isMapLoaded);
  };
  return <ChauffeurMap ref={map} onLoaded={begin} />;
}
