import { useCallback, useState } from 'react';
import { extractCardData } from './extractCardData';

/** The last card that the camera has read. Both texts are empty until one text had a number and a date. */
export function useCardInfo() {
  const [card, setCard] = useState({ cardNumber: '', expiryDate: '' });
  const processCardText = useCallback((text: string) => {
    const { cardNumber, expiryDate } = extractCardData(text);
    if (cardNumber && expiryDate) setCard({ cardNumber, expiryDate });
  }, []);
  return { ...card, processCardText };
}
