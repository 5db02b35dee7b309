import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import type { IconKey } from '@/design-system/assetRegistry';

/** `activeIcon`: the white icon for the selected chip, which is green. */
const rows: [ko: NearbyServiceCategory, key: string, icon: IconKey, activeIcon: IconKey][] = [
  ['주유소', 'gas-station', 'icon-gas-station-16', 'icon-gas-station-active-16'],
  ['전기차', 'charge-station', 'icon-charge-station-16', 'icon-charge-station-active-16'],
  ['수소차', 'hydrogen-station', 'icon-hydrogen-station-16', 'icon-hydrogen-station-active-16'],
  ['세차장', 'wash-station', 'icon-nearby-wash-shop-16', 'icon-nearby-wash-shop-active-16'],
  ['서비스센터', 'service-center', 'icon-nearby-service-16', 'icon-nearby-service-active-16'],
  ['정비소', 'repair-shop', 'icon-nearby-service-16', 'icon-nearby-service-active-16'],
  ['타이어샵', 'tire-shop', 'icon-nearby-tire-shop-16', 'icon-nearby-tire-shop-active-16'],
];

/** The categories in the order of menus and chips. */
export const NEARBY_SERVICES = rows.map(([ko, key, icon, activeIcon], index) => ({ ko, key, icon, activeIcon, index }));
export type NearbyServiceItem = (typeof NEARBY_SERVICES)[0];
export const NEARBY_SERVICE_ITEM = Object.fromEntries(NEARBY_SERVICES.map((item) => [item.ko, item])) as Record<
  NearbyServiceCategory,
  NearbyServiceItem
>;

/**
 * The server's ids for kinds of shops. Electric and hydrogen stations share one. Fuel stations have none (0), because
 * they have an API of their own.
 */
export const CAR_SERVICE_SHOP_CATEGORY_ID: Record<NearbyServiceCategory, { id: number }> = {
  주유소: { id: 0 },
  전기차: { id: 8 },
  수소차: { id: 8 },
  세차장: { id: 3 },
  서비스센터: { id: 1 },
  정비소: { id: 4 },
  타이어샵: { id: 5 },
};

/** The noun for a place of the category. Two categories are named after cars and mean their charging stations. */
export const placeNoun = (category: NearbyServiceCategory) =>
  category === '전기차' || category === '수소차' ? `${category} 충전소` : category;

/** The noun as a subject: "세차장이", "주유소가". In Unicode every 28th syllable has no final consonant. */
export const asSubject = (noun: string) =>
  `${noun}${(noun.charCodeAt(noun.length - 1) - 0xac00) % 28 === 0 ? '가' : '이'}`;

/** The category for a word from a link, which may be anything; "주유소" for an unknown one. */
export const categoryOf = (word: unknown) => NEARBY_SERVICES.find(({ ko }) => ko === word)?.ko ?? '주유소';
