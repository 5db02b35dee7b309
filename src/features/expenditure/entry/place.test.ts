import { type Place, placeFields } from './place';

const fuel = { name: '누리주유소', gas_station_id: 102 };
const charger = { name: '역삼나루 충전소', car_service_shop_id: 7 };
const repairShop = { name: '역삼모터스', car_service_shop_id: 8 };

// The first letter of the id tells fuel stations (G) from service shops (C). Charging stations are service shops.
test.each<[Parameters<typeof placeFields>[0], Place, string]>([
  ['REFUEL', fuel, 'G102'],
  ['REFUEL', charger, 'C7'],
  ['REPAIR', repairShop, 'C8'],
])('an entry of %s keeps %o as %s', (type, place, carServiceShopId) => {
  expect(placeFields(type, place)).toEqual({ carServiceShopId, shopName: place.name });
});

test('a car that was washed at a fuel station: the entry has its name, and no longer the id of the place before', () =>
  expect(placeFields('WASHING', fuel)).toStrictEqual({ carServiceShopId: undefined, shopName: '누리주유소' }));
