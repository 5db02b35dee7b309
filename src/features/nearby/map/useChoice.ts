import { useCallback } from 'react';
import { customEvents, deviceEvents } from '@/core/deviceEvents';
import { goBack } from '@/core/navigation';
import { useScreenStatus } from '@/core/useScreenStatus';
import { type ChosenPlace, placeIdOf } from '../places';
import type { SearchNearbyServicParams } from '../routes';

/** Returns what a tap on a place does: it goes to the form that has opened the screen, or else its details open. */
export function useChoice(params: SearchNearbyServicParams = {}, showDetail: (place: ChosenPlace) => void) {
  const { screen, vehicleId, onSubmit } = params;
  const { isStillOnTop } = useScreenStatus();
  return useCallback(
    (chosen: ChosenPlace) => {
      // The first of two quick taps has already closed the screen.
      if (!isStillOnTop()) return;
      const { place } = chosen;
      if (onSubmit) return onSubmit(place);
      if (screen !== 'expenseRecordWriteScreen' || !vehicleId) return showDetail(chosen);
      // No screen listens to this event: today's forms pass `onSubmit`.
      deviceEvents.emit(customEvents.SERVICE_SHOP_INFO, { name: place.name, id: placeIdOf(place) });
      goBack();
    },
    [screen, vehicleId, onSubmit, showDetail, isStillOnTop],
  );
}
