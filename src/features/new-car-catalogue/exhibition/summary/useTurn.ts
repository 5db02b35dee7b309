import { useRef, useState } from 'react';
import { PanResponder } from 'react-native';
import { KVStyles } from '@/design-system/scaling';
import { frameAt, turnedBy } from './turn';

/**
 * Points that a finger moves sideways before it turns the car. Phones report each move from the first on, and the first
 * ones of a finger that scrolls the page may point sideways.
 */
const SIDEWAYS = 8;

/** The angle in degrees for a finger's way in points. */
const turned = (distance: number) => turnedBy(distance, KVStyles().windowWidth);

/** Turns the car while a finger moves sideways. Moves up and down scroll the page. */
export function useTurn() {
  const [frame, setFrame] = useState(0);
  const angle = useRef(0);
  const [responder] = useState(() => {
    const angleAt = (distance: number) => angle.current + turned(distance);
    const end = (distance: number) => {
      angle.current = angleAt(distance);
      setFrame(frameAt(angle.current));
    };
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > Math.max(SIDEWAYS, Math.abs(dy)),
      onPanResponderTerminationRequest: () => false,
      onPanResponderMove: (_, { dx }) => setFrame(frameAt(angleAt(dx))),
      onPanResponderRelease: (_, { dx }) => end(dx),
      onPanResponderTerminate: (_, { dx }) => end(dx),
    });
  });
  return { frame, handlers: responder.panHandlers };
}
