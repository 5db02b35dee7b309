import { useCallback, useEffect, useRef } from 'react';
import { useScreenStatus } from '@/core/useScreenStatus';
import { withTimeout } from '@/core/withTimeout';
import { Toast } from '@/design-system/Toast';
import { lifecycle } from '@/platform/lifecycle';
import { permissions } from '@/platform/permissions';
import type { PermissionAnswer } from '@/platform/permissions.types';
import { position } from '@/platform/position';
import { showChauffeurError } from '../chauffeurError';
import { hasLeft, isFar, isRough, placeAtPosition } from '../map/useMapPin';
import type { DrivingAgentLocation } from '../places/drivingAgentLocation';

/** Milliseconds. In a basement a reading takes longer, and a user who has pressed the button puts the phone away. */
const MAX_READING_TIME = 3000;

/** A rough position too: `isRough` tells what it is good for. */
const allowsPosition = (answer: PermissionAnswer) => answer === 'granted' || answer === 'limited';

/** For an offer that closes by itself. */
export const showArrivedToast = () =>
  Toast.info('manage', { text: '도착지 근처에 있어서 호출 화면을 닫았어요', hasIcon: false });

/**
 * For a departure where the phone is: when the phone has moved to another place, calls `onChange` with that place. The
 * user may come back to an open offer hours later, from elsewhere. Returns a function that does the same once more,
 * before a driver is called. It resolves to true if the departure stays and the user is still at the screen.
 */
export function useDepartureUpdate(
  departure: DrivingAgentLocation | undefined,
  onChange: (newDeparture: DrivingAgentLocation) => void,
) {
  const latestProps = useRef({ departure, onChange });
  latestProps.current = { departure, onChange };
  const { isStillOnTop, isUnmounted } = useScreenStatus();
  /** Whether the position could be read the last time. */
  const wasGranted = useRef(false);
  /** Resolves to true if the phone has left the departure. `isCalling`: the user waits for the answer to call a driver. */
  const followPhone = useCallback(
    async (isCalling: boolean) => {
      const { departure: previousDeparture } = latestProps.current;
      if (!previousDeparture?.isCurrentPosition) return false;
      /** The user has pressed the button, and no driver is called: the user hears why, and the next press calls. */
      const replaceDeparture = (newDeparture: DrivingAgentLocation, reason: string) => {
        if (isUnmounted()) return true;
        if (isCalling)
          Toast.info('manage', {
            text: `${reason}\n출발지를 확인하고 다시 호출해 주세요.`,
            hasIcon: false,
            onTop: true,
          });
        if (latestProps.current.departure === previousDeparture) latestProps.current.onChange(newDeparture);
        return true;
      };
      /** Without the phone's exact position, the departure counts as chosen by the user. */
      const askToCheck = () =>
        isCalling &&
        replaceDeparture({ ...previousDeparture, isCurrentPosition: false }, '현재 위치를 확인하지 못했어요.');

      // iPhones take back a permission that was given once when the user leaves the app. Without it, the old departure
      // would still count as the phone's position. The question pauses the app: asked on each return, it would never end.
      const isTakenBack = wasGranted.current;
      wasGranted.current = allowsPosition(await permissions.check('LOCATION'));
      if (!wasGranted.current && (isTakenBack || isCalling)) {
        if (!allowsPosition(await permissions.request('LOCATION'))) return askToCheck();
      }
      // Indoors, reading the position takes seconds. Most users need not wait: a recent position is enough.
      const recentPosition = await position.recent({ isExact: true });
      if (recentPosition && !isFar(recentPosition, previousDeparture)) return false;
      const readPosition = () => position.current({ isQuiet: true });
      const phonePosition = await (isCalling ? withTimeout(readPosition, MAX_READING_TIME, null) : readPosition());
      // In a basement the reading may be off by more than the phone has moved.
      if (!phonePosition || !hasLeft(phonePosition, previousDeparture)) return false;
      if (isRough(phonePosition)) return askToCheck();
      const newDeparture = await placeAtPosition(phonePosition);
      if (newDeparture) return replaceDeparture(newDeparture, '출발지가 현재 위치로 바뀌었어요.');
      if (isCalling && !isUnmounted()) showChauffeurError();
      return true;
    },
    [isUnmounted],
  );
  const isAtPhone = !!departure?.isCurrentPosition;
  useEffect(() => {
    if (!isAtPhone) return undefined;
    void followPhone(false);
    return lifecycle.on((state) => void (state === 'active' && followPhone(false)));
  }, [isAtPhone, followPhone]);
  return async () => !(await followPhone(true)) && isStillOnTop();
}
