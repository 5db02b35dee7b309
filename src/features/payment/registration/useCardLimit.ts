import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { goBack } from '@/core/navigation';
import { tellCardLimit } from '../cards/cardLimit';
import { MAX_REGISTRABLE_CARD } from '../cards/limits';
import { paymentQuery } from '../cards/queries';

/** Not every way here counts the cards: nobody types one that the server would refuse. */
export function useCardLimit() {
  const { data: cards } = useQuery(paymentQuery.cardList());
  const isChecked = useRef(false);
  useEffect(() => {
    if (!cards || isChecked.current) return;
    isChecked.current = true;
    if (cards.length >= MAX_REGISTRABLE_CARD) tellCardLimit(goBack);
  }, [cards]);
}
