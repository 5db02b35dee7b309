import type { CarServiceShop, GasStation, NearbyServiceCategory } from '@/api/rest/nearby.types';

export type Service = GasStation | CarServiceShop;
export const idOf = (place: Service) => ('gas_station_id' in place ? place.gas_station_id : place.car_service_shop_id);

/** Won a litre of petrol; some stations have none. */
export const petrolOf = (place: Service) =>
  'priceList' in place ? place.priceList.find(({ oilType }) => oilType === 'B027')?.price : undefined;

/** What people compare before they choose: the price, or how many chargers are free. */
function figureOf(place: Service) {
  if ('priceList' in place) return (petrolOf(place) ?? place.priceList[0]?.price)?.toLocaleString('ko-KR');
  const { curChargerInfo: chargers, price } = place as CarServiceShop;
  if (!chargers) return price?.toLocaleString('ko-KR');
  return `${chargers.filter(({ stat }) => stat === '충전가능').length}/${chargers.length}`;
}

/** How a place looks on the map: two equal looks need no new drawing. */
export function lookOf(place: Service, service: NearbyServiceCategory, marks: Record<string, boolean>) {
  const figure = figureOf(place) ?? '';
  const classes = Object.keys(marks).filter((mark) => marks[mark]);
  if (figure.startsWith('0/')) classes.push('busy');
  return { service, figure, name: place.name, classes: classes.join(' ') };
}

export function signOf({ service, figure, name, classes }: ReturnType<typeof lookOf>) {
  const sign = document.createElement('div');
  sign.className = `sign ${classes}`;
  sign.innerHTML = `<svg><use href="#${service}"></use></svg>${figure && `<span>${figure}</span>`}`;
  sign.append(Object.assign(document.createElement('small'), { textContent: name }));
  return sign;
}
