import { platformBaseApi } from '@/api/clients';
import type {
  CarServiceShop,
  CarServiceShopLike,
  GasStation,
  GasStationLike,
  NearbyServiceListParams,
  ServiceCenterBrand,
} from '@/api/rest/nearby.types';
import { body, list, path } from '@/api/rest/wire';

const rows = async <Row>(address: string, params: object) =>
  (await body(platformBaseApi.get(address, { params }), { data: list<Row>() })).data;

/** The server requires a position when it is asked for likes, but does not use it. */
const ANYWHERE = { latitude: '0', longitude: '0' };

export const nearbyServiceApi = {
  getGasStationList: (params: NearbyServiceListParams) => rows<GasStation>('/gas-stations/filter2', params),
  getCarServiceShopList: (params: NearbyServiceListParams) => rows<CarServiceShop>('/car-service-shops/filter', params),
  /** The 1 in the path is the category "서비스센터". */
  getServiceCenterBrandList: () => body(platformBaseApi.get('/car-service-shop-brands/1'), list<ServiceCenterBrand>()),

  getGasStationLikeList: () => rows<GasStationLike>('/gas-station-likes', ANYWHERE),
  getCarServiceShopLikeList: (params: { carServiceShopCategoryId: number }) =>
    rows<CarServiceShopLike>('/car-service-shop-likes', { ...ANYWHERE, ...params }),
  postGasStationLike: (like: { gasStationId: number }) => body(platformBaseApi.post('/gas-station-likes', like)),
  postCarServiceShopLike: (like: { carServiceShopId: number }) =>
    body(platformBaseApi.post('/car-service-shop-likes', like)),
  deleteGasStationLike: ({ gasStationId }: { gasStationId: number }) =>
    body(platformBaseApi.delete(path`/gas-station-likes/gas-station/${gasStationId}`)),
  deleteCarServiceShopLike: ({ carServiceShopId }: { carServiceShopId: number }) =>
    body(platformBaseApi.delete(path`/car-service-shop-likes/car-service-shop/${carServiceShopId}`)),
};
