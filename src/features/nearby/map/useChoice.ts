import { useCallback } from 'react';
import { customEvents, deviceEvents } from '@/core/deviceEvents';
import { goBack } from '@/core/navigation';
import { usePresence } from '@/core/usePresence';
import { type ChosenPlace, placeIdOf } from '../places';
import type { SearchNearbyServicParams } from '../routes';

/** What follows when a place is chosen, wherever: a form that wants one gets it, everybody else sees its details. */
export function useChoice(params: SearchNearbyServicParams = {}, showDetail: (place: ChosenPlace) => void) {
  const { screen, vehicleId, onSubmit } = params;
  const { isHere } = usePresence();
  return useCallback(
    (chosen: ChosenPlace) => {
      // The second of two taps: the first has closed the screen.
      if (!isHere()) return;
      const { place } = chosen;
      if (onSubmit) return onSubmit(place);
      if (screen !== 'expenseRecordWriteScreen' || !vehicleId) return showDetail(chosen);
      deviceEvents.emit(customEvents.SERVICE_SHOP_INFO, { name: place.name, id: placeIdOf(place) });
      goBack();
    },
    [screen, vehicleId, onSubmit, showDetail, isHere],
  );
}
