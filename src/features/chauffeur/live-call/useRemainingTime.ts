import { useEffect } from 'react';
import { useLocation } from '@/core/useLocation';
import { useTmapRouteData } from '../map/tmapApi';
import type { DrivingAgentLocation } from '../places/drivingAgentLocation';
import { remainingTimeText } from './titles';

/** Milliseconds between two readings of the phone's position. */
const REFRESH_INTERVAL = 60_000;

/** "12분 남음": how long the drive from the phone's position to the arrival still takes. */
export function useRemainingTime(departure: DrivingAgentLocation, arrival: DrivingAgentLocation, isDriving: boolean) {
  const { location = departure, renewLocation } = useLocation();
  useEffect(() => {
    if (!isDriving) return undefined;
    const timer = setInterval(renewLocation, REFRESH_INTERVAL);
    return () => clearInterval(timer);
  }, [isDriving, renewLocation]);
  const { data } = useTmapRouteData({
    startX: location.longitude,
    startY: location.latitude,
    endX: arrival.longitude,
    endY: arrival.latitude,
  });
  return remainingTimeText(data ?? undefined);
}
