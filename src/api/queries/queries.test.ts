import type { QueryFunctionContext } from '@tanstack/react-query';
import { recordRequests } from '../../../test/recorder';
import { accountQuery } from './account';
import { carPurchaseQuery } from './carPurchase';
import { applyInstantDeliveryQuery } from './instantDelivery';
import { matchingQueryOption } from './matching';
import { newCarQuery, recommendCarQuery } from './newCar';
import { readNotificationQuery } from './readNotification';

const recorder = recordRequests();
beforeEach(() => {
  recorder.sent.length = 0;
});

const models = { brandId: 3, sort: 'RANK', size: 100 } as const;
const params = { gradeId: 4 };
test.each([
  [carPurchaseQuery.getNewNotification(), ['getNewNotification'], 'kavrinUrl GET /car-purchase/new/notification'],
  [accountQuery.getUserProfile(), ['user_account_profile'], 'userBaseApi GET /auth/profile'],
  [
    matchingQueryOption.getSuggestionCount(),
    ['getSuggestionCount'],
    'platformBaseUrl GET /v1/matching/suggestion/count',
  ],
  [
    newCarQuery.getBrandModelList(models),
    ['getBrandModelList', models],
    'kavrinUrl GET /cars/brands/3/models?sort=RANK&size=100',
  ],
  [applyInstantDeliveryQuery.getCarList(), ['getCarList'], 'kavrinUrl GET /instant-delivery-cars'],
  [
    applyInstantDeliveryQuery.getCarDetail({ id: 5 }),
    ['getCarDetail', { id: 5 }],
    'kavrinUrl GET /instant-delivery-cars/5',
  ],
  [
    readNotificationQuery.getNotificationCount(),
    ['push_notification_unread_count'],
    'newPlatformBaseApi GET /v2/driver/notification/unread/count',
  ],
  [
    recommendCarQuery.getRecommendList(params),
    ['getRecommendList', params],
    'kavrinUrl GET /analytical-car/recommend?gradeId=4',
  ],
])('query %#', async ({ queryKey, queryFn }, key, request) => {
  expect(queryKey).toEqual(key);
  const fetch = queryFn as (context: QueryFunctionContext) => Promise<unknown>;
  // The empty answer lacks the form that the operations expect.
  await fetch({} as QueryFunctionContext).catch(() => {});
  expect(recorder.sent.map(({ client, method, path }) => `${client} ${method} ${path}`)).toEqual([request]);
});
