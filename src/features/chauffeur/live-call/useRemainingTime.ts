import { useEffect } from 'react';
import { useLocation } from '@/core/useLocation';
import { useTmapRouteData } from '../map/tmapApi';
import type { DrivingAgentLocation } from '../places/drivingAgentLocation';
import { remainingTime } from './titles';

/** Milliseconds after which the phone's position is read again. */
const EVERY = 60_000;

/** The time that the drive still takes from the phone's position, as a text. */
export function useRemainingTime(departure: DrivingAgentLocation, arrival: DrivingAgentLocation, isDriving: boolean) {
  const { location = departure, renewLocation } = useLocation();
  useEffect(() => {
    if (!isDriving) return undefined;
    const timer = setInterval(renewLocation, EVERY);
    return () => clearInterval(timer);
  }, [isDriving, renewLocation]);
  const { data } = useTmapRouteData({
    startX: location.longitude,
    startY: location.latitude,
    endX: arrival.longitude,
    endY: arrival.latitude,
  });
  return remainingTime(data);
}
