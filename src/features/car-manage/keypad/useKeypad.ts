import { useState } from 'react';

/** A text of digits that is typed key by key. It has no limit of its own: each screen sets one. */
export function useKeypad(initial = '') {
  const [number, setNumber] = useState(initial);
  return {
    number,
    setNumber,
    pressKeypad: (key: string) => setNumber((text) => text + key),
    pressDeletePad: () => setNumber((text) => text.slice(0, -1)),
  };
}
