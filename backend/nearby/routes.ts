import type { ApiDataEnvelope } from '@/api/envelopes';
import type {
  CarServiceShop,
  CarServiceShopLike,
  GasStation,
  GasStationLike,
  ServiceCenterBrand,
} from '@/api/rest/nearby.types';
import { httpError } from '../httpError';
import { del, get, post, type RequestContext } from '../route';
import { serviceBrands } from './brands';

type List<Row> = ApiDataEnvelope<Row[]>;

/** The places of the map. Making them takes a moment, so they load with the first request, as in ../files.ts. */
const lists = (): typeof import('./lists') => require('./lists');

const listRequest = ({ world, requireAccount, query }: RequestContext) => ({
  world,
  accountId: requireAccount().id,
  params: query,
});

function like({ world, requireAccount }: RequestContext, placeId: number, placeExists: boolean) {
  const { id: accountId } = requireAccount();
  if (!placeExists) throw httpError(404, `no place ${placeId}`);
  const likes = world.nearby.likes.filter((like) => like.accountId !== accountId || like.placeId !== placeId);
  world.nearby.likes = [...likes, { accountId, placeId }];
  return { data: { accountId, placeId } };
}

function unlike({ world, requireAccount }: RequestContext, placeId: number) {
  const { id } = requireAccount();
  const likes = world.nearby.likes.filter((like) => like.accountId !== id || like.placeId !== placeId);
  if (likes.length === world.nearby.likes.length) throw httpError(404, `no like of ${placeId}`);
  world.nearby.likes = likes;
  return new Response(null, { status: 204 });
}

/** Petrol stations and shops in one list: their ids never coincide. */
const likedPlaceIds = ({ world, requireAccount }: RequestContext) => {
  const { id } = requireAccount();
  return world.nearby.likes.filter(({ accountId }) => accountId === id).map(({ placeId }) => placeId);
};

export const nearbyRoutes = [
  get(
    '/api/driver/gas-stations/filter2',
    (call): List<GasStation> => ({ data: lists().stationList(listRequest(call)) }),
  ),
  get(
    '/api/driver/car-service-shops/filter',
    (call): List<CarServiceShop> => ({ data: lists().shopList(listRequest(call)) }),
  ),
  /** The 1 is the category of service centres. */
  get('/api/driver/car-service-shop-brands/1', ({ requireAccount }): ServiceCenterBrand[] => {
    requireAccount();
    return serviceBrands.map(({ no: id, name, logoImage }) => ({
      brandId: id,
      brandName: name,
      brandLogoImg: logoImage,
    }));
  }),

  get(
    '/api/driver/gas-station-likes',
    (call): List<GasStationLike> => ({
      data: likedPlaceIds(call)
        .filter(lists().hasStation)
        .map((gasStationId) => ({ gasStation: { gasStationId } })),
    }),
  ),
  post('/api/driver/gas-station-likes', (call) => {
    const { gasStationId } = call.body as { gasStationId: number };
    return like(call, gasStationId, lists().hasStation(gasStationId));
  }),
  del('/api/driver/gas-station-likes/gas-station/:id', (call) => unlike(call, Number(call.params.id))),

  get('/api/driver/car-service-shop-likes', (call): List<CarServiceShopLike> => {
    const categoryId = Number(call.query.carServiceShopCategoryId);
    const likes = likedPlaceIds(call).filter((id) => lists().categoryOf(id) === categoryId);
    return {
      data: [
        ...likes.map((carServiceShopId) => ({ carServiceShop: { carServiceShopId } })),
        // Everybody liked a tyre shop that has closed.
        ...(categoryId === 5 ? [{ carServiceShop: null }] : []),
      ],
    };
  }),
  post('/api/driver/car-service-shop-likes', (call) => {
    const { carServiceShopId } = call.body as { carServiceShopId: number };
    return like(call, carServiceShopId, lists().categoryOf(carServiceShopId) !== undefined);
  }),
  del('/api/driver/car-service-shop-likes/car-service-shop/:id', (call) => unlike(call, Number(call.params.id))),
];
