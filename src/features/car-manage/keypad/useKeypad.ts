import { useState } from 'react';

/** The digits that are typed on a keypad; `initial` until the first key. Each screen limits how many there may be. */
export function useKeypad(initial = '') {
  const [typedNumber, setNumber] = useState<string>();
  return {
    number: typedNumber ?? initial,
    setNumber,
    pressKeypad: (key: string) => setNumber((text = initial) => text + key),
    pressDeletePad: () => setNumber((text = initial) => text.slice(0, -1)),
  };
}
