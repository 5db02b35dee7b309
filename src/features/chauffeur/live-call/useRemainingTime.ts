import { useEffect } from 'react';
import { useLocation } from '@/core/useLocation';
import { useTmapRouteData } from '../map/tmapApi';
import type { DrivingAgentLocation } from '../places/drivingAgentLocation';
import { remainingTime } from './titles';

/** Milliseconds after which the phone is asked again how far it has come. */
const EVERY = 60_000;

/** How long the drive still takes, from where the phone is. */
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
