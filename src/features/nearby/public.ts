export { nearbyListKeys } from './history/listKeys';
