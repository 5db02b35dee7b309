import { useRef, useState } from 'react';
import { PanResponder } from 'react-native';
import { KVStyles } from '@/design-system/scaling';
import { dragAngle, frameAt } from './turn';

/**
 * Points that a finger must move sideways before it turns the car. Phones report every small move, and a finger that
 * scrolls the page may begin with a few sideways.
 */
const MIN_SIDEWAYS_DISTANCE = 8;

/** Reads the window's width at each move, because the window may change while the car is shown. */
const angleInWindow = (distance: number) => dragAngle(distance, KVStyles().windowWidth);

/** Turns the car while a finger moves sideways. Moves up and down scroll the page. */
export function useTurn() {
  const [frame, setFrame] = useState(0);
  const angle = useRef(0);
  const [responder] = useState(() => {
    const angleAt = (distance: number) => angle.current + angleInWindow(distance);
    const finishDrag = (distance: number) => {
      angle.current = angleAt(distance);
      setFrame(frameAt(angle.current));
    };
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > Math.max(MIN_SIDEWAYS_DISTANCE, Math.abs(dy)),
      onPanResponderTerminationRequest: () => false,
      onPanResponderMove: (_, { dx }) => setFrame(frameAt(angleAt(dx))),
      onPanResponderRelease: (_, { dx }) => finishDrag(dx),
      onPanResponderTerminate: (_, { dx }) => finishDrag(dx),
    });
  });
  return { frame, handlers: responder.panHandlers };
}
