import { useEffect, useState } from 'react';

/**
 * Whether the text has stayed the same for so many milliseconds: the user has stopped typing. An emptied field does not
 * wait.
 */
export function useHasPaused(text: string, milliseconds: number) {
  const [lastText, setLastText] = useState(text);
  useEffect(() => {
    if (text === lastText) return undefined;
    const timer = setTimeout(setLastText, milliseconds, text);
    return () => clearTimeout(timer);
  }, [text, lastText, milliseconds]);
  return text === '' || text === lastText;
}
