import type { QueryFunctionContext } from '@tanstack/react-query';
import { recordRequests } from '../../../test/recorder';
import { accountQuery } from './account';
import { carPurchaseQuery } from './carPurchase';
import { newCarQuery, recommendCarQuery } from './cars';
import { applyInstantDeliveryQuery } from './instantDelivery';
import { matchingQueryOption } from './matching';
import { readNotificationQuery } from './readNotification';

const recorder = recordRequests();
beforeEach(() => {
  recorder.sent.length = 0;
});

const modelParams = { brandId: 3, sort: 'RANK', size: 100 } as const;
const gradeParams = { gradeId: 4 };
test.each([
  ['kavrinUrl GET /car-purchase/new/notification', ['getNewNotification'], carPurchaseQuery.getNewNotification()],
  ['userBaseApi GET /auth/profile', ['user_account_profile'], accountQuery.getUserProfile()],
  [
    'platformBaseUrl GET /v1/matching/suggestion/count',
    ['getSuggestionCount'],
    matchingQueryOption.getSuggestionCount(),
  ],
  [
    'kavrinUrl GET /cars/brands/3/models?sort=RANK&size=100',
    ['getBrandModelList', modelParams],
    newCarQuery.getBrandModelList(modelParams),
  ],
  ['kavrinUrl GET /instant-delivery-cars', ['getCarList'], applyInstantDeliveryQuery.getCarList()],
  [
    'kavrinUrl GET /instant-delivery-cars/5',
    ['getCarDetail', { id: 5 }],
    applyInstantDeliveryQuery.getCarDetail({ id: 5 }),
  ],
  [
    'newPlatformBaseApi GET /v2/driver/notification/unread/count',
    ['push_notification_unread_count'],
    readNotificationQuery.getNotificationCount(),
  ],
  [
    'kavrinUrl GET /analytical-car/recommend?gradeId=4',
    ['getRecommendList', gradeParams],
    recommendCarQuery.getRecommendList(gradeParams),
  ],
])('the query for %s is cached under %j', async (request, key, { queryKey, queryFn }) => {
  expect(queryKey).toEqual(key);
  const fetch = queryFn as (context: QueryFunctionContext) => Promise<unknown>;
  // The empty reply does not have the expected shape, so the call rejects.
  await fetch({} as QueryFunctionContext).catch(() => {});
  expect(recorder.sent.map(({ client, method, path }) => `${client} ${method} ${path}`)).toEqual([request]);
});
