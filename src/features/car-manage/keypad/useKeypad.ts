import { useState } from 'react';

/** The digits that are typed on a keypad. Each screen sets its own limit. */
export function useKeypad(initial = '') {
  const [number, setNumber] = useState(initial);
  return {
    number,
    setNumber,
    pressKeypad: (key: string) => setNumber((text) => text + key),
    pressDeletePad: () => setNumber((text) => text.slice(0, -1)),
  };
}
