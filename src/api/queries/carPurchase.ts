import { queryOptions } from '@tanstack/react-query';
import { kavrinUrl } from '../clients';
import { queryKeyRegistry } from '../queryKeys';
import { flag, type Reply } from '../rest/shapes';
import { readBody } from '../rest/wire';

/** Whether there is something new about the user's purchase of a car. */
const newNotification = { hasUnreadSuggestion: flag, isMatchingInProgress: flag, isConsultingRecent: flag };
export type CarPurchaseNewNotification = Reply<typeof newNotification>;

export const carPurchaseApi = {
  getNewNotification: () => readBody(kavrinUrl.get('/car-purchase/new/notification'), newNotification),
};

export const carPurchaseQuery = {
  getNewNotification: () =>
    queryOptions({
      queryKey: [queryKeyRegistry.carPurchase.getNewNotification],
      queryFn: () => carPurchaseApi.getNewNotification(),
    }),
};
