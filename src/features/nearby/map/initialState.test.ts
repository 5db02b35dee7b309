import type { SearchNearbyServicParams } from '../routes';
import { initialStateOf } from './initialState';

const station = { gas_station_id: 7, distance: 1.2 };

test.each<[SearchNearbyServicParams | undefined, category: string, otherState?: object]>([
  [undefined, '주유소'],
  [{ screen: 'gnb', category: '세차장' }, '주유소', { isMenuOpen: true }],
  [{ screen: 'home', category: '정비소' }, '정비소'],
  [{ screen: 'home', category: '없는 곳' }, '주유소'],
  [{ screen: 'ExpenditureLogDetail', category: undefined }, '주유소', { isSearchOpen: true }],
  [{ screen: 'CarManage', category: '주유소', selectedItem: 'text from a link' }, '주유소'],
  [
    { screen: 'CarManage', category: '주유소', selectedItem: station },
    '주유소',
    { selection: { place: station, distance: '1.2km', isPartner: false, isLocation: false } },
  ],
])('opened with %j, the screen starts with %s', (params, category, otherState = {}) =>
  expect(initialStateOf(params)).toEqual({
    category,
    isMenuOpen: false,
    isSearchOpen: false,
    selection: undefined,
    ...otherState,
  }),
);
