import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { goBack } from '@/core/navigation';
import { tellCardLimit } from '../cards/cardLimit';
import { MAX_REGISTRABLE_CARD } from '../cards/limits';
import { paymentQuery } from '../cards/queries';

/** Tells of a full card list before the user types a card that the server would refuse. */
export function useCardLimit() {
  const { data: cards } = useQuery(paymentQuery.cardList());
  const isChecked = useRef(false);
  useEffect(() => {
    if (!cards || isChecked.current) return;
    isChecked.current = true;
    if (cards.length >= MAX_REGISTRABLE_CARD) tellCardLimit(goBack);
  }, [cards]);
}
