import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { goBack } from '@/core/navigation';
import { useIsOnTop } from '@/core/useScreenStatus';
import { showCardLimitDialog } from '../cards/cardLimit';
import { MAX_REGISTRABLE_CARD } from '../cards/limits';
import { paymentQuery } from '../cards/queries';

/**
 * Tells the user as soon as the form opens if the account cannot have another card. Then the form closes, unless the user
 * goes on to delete a card.
 */
export function useLeaveAtCardLimit() {
  const { data: cards } = useQuery(paymentQuery.cardList());
  const isOnTop = useIsOnTop();
  const isChecked = useRef(false);
  useEffect(() => {
    // Above another screen, such as the scanner, the dialog would close that one.
    if (!cards || !isOnTop || isChecked.current) return;
    // Only once: the card that the user registers here may be the last one allowed.
    isChecked.current = true;
    if (cards.length >= MAX_REGISTRABLE_CARD) showCardLimitDialog(goBack);
  }, [cards, isOnTop]);
}
