import { type Place, placeFields } from './place';

const fuel = { name: '누리주유소', gas_station_id: 102 };
const charger = { name: '역삼나루 충전소', car_service_shop_id: 7 };

test.each<[Parameters<typeof placeFields>[0], Place, string | undefined]>([
  ['REFUEL', fuel, 'G102'],
  ['REFUEL', charger, 'C7'],
  ['REPAIR', charger, 'C7'],
  ['WASHING', fuel, undefined],
])('an entry of %s keeps %o as %s', (type, place, carServiceShopId) => {
  expect(placeFields(type, place)).toEqual(carServiceShopId ? { carServiceShopId, shopName: place.name } : {});
});
