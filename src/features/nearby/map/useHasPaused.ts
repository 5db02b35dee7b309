import { useEffect, useState } from 'react';

/** Milliseconds without a new letter, after which the user has probably typed the whole name. */
const TYPING_PAUSE = 250;

/** Whether the user has stopped typing. An emptied field does not wait. */
export function useHasPaused(text: string) {
  const [lastText, setLastText] = useState(text);
  useEffect(() => {
    if (text === lastText) return undefined;
    const timer = setTimeout(setLastText, TYPING_PAUSE, text);
    return () => clearTimeout(timer);
  }, [text, lastText]);
  return text === '' || text === lastText;
}
