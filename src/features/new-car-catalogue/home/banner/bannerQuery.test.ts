import type { AppBanner } from '@/api/rest/banner.types';
import { visibleBanners } from './bannerQuery';

const NOW = '2026-12-23T09:00:00.000Z';
const banner = (id: number, overrides: Partial<AppBanner>): AppBanner => ({
  id,
  title: '',
  preview: { url: '' },
  visible_from: '2026-12-01T00:00:00Z',
  visible_to: '2026-12-31T00:00:00+09:00',
  ...overrides,
});

const visibleIds = (banners: AppBanner[]) => visibleBanners(banners, new Date(NOW)).map(({ id }) => id);

test('a banner shows only between the two times of its period', () => {
  const banners = [
    banner(1, {}),
    banner(2, { visible_to: NOW }),
    banner(3, { visible_from: NOW }),
    banner(4, { visible_from: undefined }),
    banner(5, { visible_to: '언젠가' }),
  ];
  expect(visibleIds(banners)).toEqual([1]);
});

test('the highest weight comes first, whether the server sends it as a number or as a text', () => {
  const banners = [
    banner(1, { weight: '3' }),
    banner(2, { weight: 2 }),
    banner(3, { weight: '10' }),
    banner(4, { weight: '3' }),
  ];
  expect(visibleIds(banners)).toEqual([3, 1, 4, 2]);
});
