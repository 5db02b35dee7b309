export { GAS_STATION_BRAND } from './gasStationBrands';
export { routeLinks } from './route-guide/routeLinks';
