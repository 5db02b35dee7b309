import { useCallback, useState } from 'react';
import { extractCardData } from './extractCardData';

/** The card that was read last. Both texts are empty until number and date have been read together. */
export function useCardInfo() {
  const [card, setCard] = useState({ cardNumber: '', expiryDate: '' });
  const processCardText = useCallback((text: string) => {
    const { cardNumber, expiryDate } = extractCardData(text);
    if (cardNumber && expiryDate) setCard({ cardNumber, expiryDate });
  }, []);
  return { ...card, processCardText };
}
