import { platformBaseApi } from '@/api/clients';
import {
  carServiceShop,
  carServiceShopLike,
  gasStation,
  gasStationLike,
  type NearbyServiceListParams,
  serviceCenterBrand,
} from '@/api/rest/nearby.types';
import { list, rows, type Shape } from '@/api/rest/shapes';
import { path, readBody } from '@/api/rest/wire';

const fetchRows = async <Row extends Shape>(url: string, row: Row, params: object, signal?: AbortSignal) =>
  (await readBody(platformBaseApi.get(url, { params, signal }), { data: rows(row) })).data;

/** The server requires a position in requests for likes, but does not use it. */
const UNUSED_POSITION = { latitude: '0', longitude: '0' };

export const nearbyServiceApi = {
  /** The nearest station comes first. */
  getGasStationList: (params: NearbyServiceListParams, signal?: AbortSignal) =>
    fetchRows('/gas-stations/filter2', gasStation, params, signal),
  /** The nearest shop comes first. */
  getCarServiceShopList: (params: NearbyServiceListParams, signal?: AbortSignal) =>
    fetchRows('/car-service-shops/filter', carServiceShop, params, signal),
  /** The 1 in the path is the category "서비스센터". */
  getServiceCenterBrandList: () =>
    readBody(platformBaseApi.get('/car-service-shop-brands/1'), list(serviceCenterBrand)),

  getGasStationLikeList: () => fetchRows('/gas-station-likes', gasStationLike, UNUSED_POSITION),
  getCarServiceShopLikeList: (params: { carServiceShopCategoryId: number }) =>
    fetchRows('/car-service-shop-likes', carServiceShopLike, { ...UNUSED_POSITION, ...params }),
  postGasStationLike: (like: { gasStationId: number }) => readBody(platformBaseApi.post('/gas-station-likes', like)),
  postCarServiceShopLike: (like: { carServiceShopId: number }) =>
    readBody(platformBaseApi.post('/car-service-shop-likes', like)),
  deleteGasStationLike: ({ gasStationId }: { gasStationId: number }) =>
    readBody(platformBaseApi.delete(path`/gas-station-likes/gas-station/${gasStationId}`)),
  deleteCarServiceShopLike: ({ carServiceShopId }: { carServiceShopId: number }) =>
    readBody(platformBaseApi.delete(path`/car-service-shop-likes/car-service-shop/${carServiceShopId}`)),
};
