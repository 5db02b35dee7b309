import { type QueryKey, queryOptions } from '@tanstack/react-query';
import { queryKeyRegistry } from './queryKeys';
import { newCar } from './rest/newCar';
import type { NewCarConsultingRequest, NewCarConsultingRequestItem } from './rest/newCar.types';
import { loadRecords } from './write';

/** The account's newest requests. A form that sends one has them loaded: `usePreloaded`. */
export const newestConsultations = (accountId: number) =>
  queryOptions({
    queryKey: [queryKeyRegistry.NEW_CAR_CONSULTING_REQUEST_LIST, 'newest', accountId],
    queryFn: async () =>
      (await newCar.getConsultingRequestList({ account_id: accountId, page: 0, size: 20 })).payload.content,
    enabled: accountId !== 0,
  });

/** For `surelyChanges` of a request for a consultation: whether this list has the new one, whatever way of paying it names. */
export const listsEachConsultation = ([name, params]: QueryKey) =>
  name === queryKeyRegistry.NEW_CAR_CONSULTING_REQUEST_LIST && !(params as { payment_type?: string }).payment_type;

/**
 * For `listMatching` of a request for a consultation: the account's open requests for the same car that have the same
 * answers. `isSameCar` gets a row of the list, which has the car and the way of paying; the buyer's other answers come
 * with the details only.
 */
export async function findOpenConsultations(
  accountId: number,
  isSameCar: (row: NewCarConsultingRequestItem) => boolean,
  hasSameAnswers: (request: NewCarConsultingRequest) => boolean,
  isFirst = false,
) {
  const newestRequests = await loadRecords(newestConsultations(accountId), isFirst);
  // A completed request is an earlier one. Other statuses are not compared: the dealer's call changes them.
  const rows = newestRequests.filter((row) => row.consulting_status !== 'COMPLETE' && isSameCar(row));
  const requests = await Promise.all(
    rows.map(({ consulting_request_id }) => newCar.getConsultingRequestDetail({ consulting_request_id })),
  );
  return requests.filter(hasSameAnswers).map((request) => ({ id: request.consulting_request_id, reply: request }));
}
