import { queryOptions } from '@tanstack/react-query';
import { kavrinUrl } from '../clients';
import { queryKeyRegistry } from '../queryKeys';
import { readBody, record } from '../rest/wire';

/** Whether there is something new about the user's purchase of a car. */
export type CarPurchaseNewNotification = {
  hasUnreadSuggestion: boolean;
  isMatchingInProgress: boolean;
  isConsultingRecent: boolean;
};

export const carPurchaseApi = {
  getNewNotification: () =>
    readBody(
      kavrinUrl.get('/car-purchase/new/notification'),
      record<CarPurchaseNewNotification>('hasUnreadSuggestion'),
    ),
};

export const carPurchaseQuery = {
  getNewNotification: () =>
    queryOptions({
      queryKey: [queryKeyRegistry.carPurchase.getNewNotification],
      queryFn: () => carPurchaseApi.getNewNotification(),
    }),
};
