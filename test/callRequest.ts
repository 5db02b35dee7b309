import { idFor } from '../backend/worlds';

const place = { latitude: 37.5, longitude: 127.03, address: '서울 강남구 학동로 70', name: '논현골목 족발' };

/** What `areum` sends to call a driver. */
export const callRequest = {
  callPrice: 20_000,
  cardId: `card-${idFor('areum')}-1`,
  distance: 9000,
  payMethod: 'CREDIT' as const,
  pointAmount: 0,
  startLocation: place,
  endLocation: place,
  stopLocations: [],
};
