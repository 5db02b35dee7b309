import type { NearbyServiceCategory } from '@/api/rest/nearby.types';

const LISTS: Record<NearbyServiceCategory, string> = {
  주유소: 'GasStationList',
  전기차: 'ChargeStationList',
  수소차: 'HydrogenStationList',
  세차장: 'WashStationList',
  서비스센터: 'ServiceCenterList',
  정비소: 'RepairShopList',
  타이어샵: 'TireShopList',
};

type Kind = 'recentSearch' | 'favorites';

/** The storage key of a list. */
export const listKey = (kind: Kind, category: NearbyServiceCategory) => kind + LISTS[category];

/** The storage keys of all lists. */
export const nearbyListKeys = () => Object.values(LISTS).flatMap((list) => [`recentSearch${list}`, `favorites${list}`]);
