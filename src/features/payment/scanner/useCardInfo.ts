import { useCallback, useState } from 'react';
import { extractCardData } from './extractCardData';

/** The last card that the camera has read. Its fields are empty until the camera has seen a number and a date together. */
export function useCardInfo() {
  const [card, setCard] = useState({ cardNumber: '', expiryDate: '' });
  const processCardText = useCallback((text: string) => {
    const { cardNumber, expiryDate } = extractCardData(text);
    if (cardNumber && expiryDate) setCard({ cardNumber, expiryDate });
  }, []);
  return { ...card, processCardText };
}
