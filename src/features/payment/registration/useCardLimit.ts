import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { goBack } from '@/core/navigation';
import { tellCardLimit } from '../cards/cardLimit';
import { MAX_REGISTRABLE_CARD } from '../cards/limits';
import { paymentQuery } from '../cards/queries';

/** Tells a user who cannot register another card so at once, before the user fills the form. */
export function useCardLimit() {
  const { data: cards } = useQuery(paymentQuery.cardList());
  const isChecked = useRef(false);
  useEffect(() => {
    if (!cards || isChecked.current) return;
    isChecked.current = true;
    if (cards.length >= MAX_REGISTRABLE_CARD) tellCardLimit(goBack);
  }, [cards]);
}
