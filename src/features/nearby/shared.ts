export { GAS_STATION_BRAND } from './gasStationBrands';
