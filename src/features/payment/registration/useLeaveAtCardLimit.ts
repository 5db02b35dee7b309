import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { goBack } from '@/core/navigation';
import { showCardLimitDialog } from '../cards/cardLimit';
import { MAX_REGISTRABLE_CARD } from '../cards/limits';
import { paymentQuery } from '../cards/queries';

/** Tells the user that the account cannot have another card, as soon as the form opens. Then the form closes. */
export function useLeaveAtCardLimit() {
  const { data: cards } = useQuery(paymentQuery.cardList());
  const isChecked = useRef(false);
  useEffect(() => {
    if (!cards || isChecked.current) return;
    isChecked.current = true;
    if (cards.length >= MAX_REGISTRABLE_CARD) showCardLimitDialog(goBack);
  }, [cards]);
}
