import type { SearchNearbyServicParams } from '../routes';
import { entryOf } from './entry';

const station = { gas_station_id: 7, distance: 1.2 };

test.each<[SearchNearbyServicParams | undefined, category: string, open?: object]>([
  [undefined, '주유소'],
  [{ screen: 'gnb', category: '세차장' }, '주유소', { isMenuOpen: true }],
  [{ screen: 'home', category: '정비소' }, '정비소'],
  [{ screen: 'home', category: '없는 곳' }, '주유소'],
  [{ screen: 'ExpenditureLogDetail', category: undefined }, '주유소', { isSearchOpen: true }],
  [{ screen: 'CarManage', category: '주유소', selectedItem: 'a link brings text alone' }, '주유소'],
  [
    { screen: 'CarManage', category: '주유소', selectedItem: station },
    '주유소',
    { selected: { place: station, distance: '1.2km', isPartner: false, isLocation: false } },
  ],
])('opened with %j, the screen starts with %s', (params, category, open = {}) =>
  expect(entryOf(params)).toEqual({ category, isMenuOpen: false, isSearchOpen: false, selected: undefined, ...open }),
);
