import { useCallback } from 'react';
import { customEvents, deviceEvents } from '@/core/deviceEvents';
import { goBack } from '@/core/navigation';
import { useScreenStatus } from '@/core/useScreenStatus';
import { type PlaceSelection, placeIdOf } from '../places';
import type { SearchNearbyServicParams } from '../routes';

/**
 * Returns the handler for a tap on a place: the form that has opened the screen gets the place, or its details open.
 */
export function useSelectPlace(params: SearchNearbyServicParams = {}, showDetail: (place: PlaceSelection) => void) {
  const { screen, vehicleId, onSubmit } = params;
  const { isStillOnTop } = useScreenStatus();
  return useCallback(
    (selection: PlaceSelection) => {
      // The first of two quick taps has already closed the screen.
      if (!isStillOnTop()) return;
      const { place } = selection;
      if (onSubmit) return onSubmit(place);
      if (screen !== 'expenseRecordWriteScreen' || !vehicleId) return showDetail(selection);
      // Only old links still name this form. It got the place by this event, to which nothing in the app listens today.
      deviceEvents[customEvents.SERVICE_SHOP_INFO].emit({ name: place.name, id: placeIdOf(place) });
      goBack();
    },
    [screen, vehicleId, onSubmit, showDetail, isStillOnTop],
  );
}
