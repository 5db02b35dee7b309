import { platformBaseApi } from '@/api/clients';
import type { ApiDataEnvelope } from '@/api/envelopes';
import type {
  CarServiceShop,
  CarServiceShopLike,
  GasStation,
  GasStationLike,
  NearbyServiceListParams,
  ServiceCenterBrand,
} from '@/api/rest/nearby.types';
import { body, path } from '@/api/rest/wire';

const list = async <Row>(address: string, params: object) =>
  (await body<ApiDataEnvelope<Row[]>>(platformBaseApi.get(address, { params }))).data;

/** Likes are asked for wherever they lie. */
const ANYWHERE = { latitude: '0', longitude: '0' };

export const nearbyServiceApi = {
  getGasStationList: (params: NearbyServiceListParams) => list<GasStation>('/gas-stations/filter2', params),
  getCarServiceShopList: (params: NearbyServiceListParams) => list<CarServiceShop>('/car-service-shops/filter', params),
  getServiceCenterBrandList: () => body<ServiceCenterBrand[]>(platformBaseApi.get('/car-service-shop-brands/1')),

  getGasStationLikeList: () => list<GasStationLike>('/gas-station-likes', ANYWHERE),
  getCarServiceShopLikeList: (params: { carServiceShopCategoryId: number }) =>
    list<CarServiceShopLike>('/car-service-shop-likes', { ...ANYWHERE, ...params }),
  postGasStationLike: (like: { gasStationId: number }) =>
    body<unknown>(platformBaseApi.post('/gas-station-likes', like)),
  postCarServiceShopLike: (like: { carServiceShopId: number }) =>
    body<unknown>(platformBaseApi.post('/car-service-shop-likes', like)),
  deleteGasStationLike: ({ gasStationId }: { gasStationId: number }) =>
    body<unknown>(platformBaseApi.delete(path`/gas-station-likes/gas-station/${gasStationId}`)),
  deleteCarServiceShopLike: ({ carServiceShopId }: { carServiceShopId: number }) =>
    body<unknown>(platformBaseApi.delete(path`/car-service-shop-likes/car-service-shop/${carServiceShopId}`)),
};
