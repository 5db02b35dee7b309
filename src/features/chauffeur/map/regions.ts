import type { AddressInfo } from '@/api/rest/mapLookup';

const DISPATCH_UNAVAILABLE_REGIONS = ['목포', '여수', '광양', '순천'];
const DISPATCH_DELAYED_REGIONS = ['대전', '청주'];

const NOTICES = [
  {
    title: '배차 불가',
    regions: DISPATCH_UNAVAILABLE_REGIONS,
    message: ' 지역은\n기사가 부족하여 배차 불가한 지역입니다.',
  },
  {
    title: '배차 지연',
    regions: DISPATCH_DELAYED_REGIONS,
    message: ' 지역은 기사가 부족하여\n배차가 늦거나 어려울 수 있습니다',
  },
].map(({ title, regions, message }) => {
  const descHighlight = `[ ${regions.join(', ')} ]`;
  return { regions, text: { title, desc: descHighlight + message, descHighlight } };
});

/**
 * The notice for a place in a region with few drivers. The user can still call one. All places with the same notice get
 * the same object: the screen opens the notice again only when it gets another object.
 */
export function regionNotice({ city_do, gu_gun }: Pick<AddressInfo, 'city_do' | 'gu_gun'>) {
  return NOTICES.find(({ regions }) => regions.some((name) => city_do.includes(name) || gu_gun.includes(name)))?.text;
}
