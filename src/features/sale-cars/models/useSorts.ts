import { useState } from 'react';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import type { SaleType } from '@/api/rest/newCarSaleCar.types';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { IMMEDIATELY_CAR_SORT_LIST, type Sort } from './sorts';

/**
 * The sort order of each tab's list, and the sheet that changes the order of `currentTab`. `onSort` also runs when the
 * user selects the current order again.
 */
export function useSorts(currentTab: SaleType, onSort: () => unknown) {
  const [sorts, setSorts] = useState({
    LEASE_RENT: IMMEDIATELY_CAR_SORT_LIST.LEASE_RENT[0],
    INSTALLMENT_PAY_IN_FULL: IMMEDIATELY_CAR_SORT_LIST.INSTALLMENT_PAY_IN_FULL[0],
  });
  const { openSheet, slideOut, sheet } = useBottomSheet();
  const { sendEvent } = useAnalytics();
  return {
    sorts,
    sheet,
    openSortSheet: () => {
      sendEvent('NEW_CAR_IMMEDIATELY_PURCHASE_FILTER_CLICK');
      openSheet();
    },
    selectSort: (sort: Sort) => {
      setSorts((previous) => ({ ...previous, [currentTab]: sort }));
      onSort();
      slideOut();
      sendEvent('NEW_CAR_IMMEDIATELY_PURCHASE_FILTER_LIST_CLICK', {
        mixpanel: { eventParams: { immediatePurchaseFilter_type: sort.eventId } },
      });
    },
  };
}
