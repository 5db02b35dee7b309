import type { SearchNearbyServicParams } from '../routes';
import { initialStateOf } from './initialState';

const station = { gas_station_id: 7, distance: 1.2 };

test.each<[opener: string, SearchNearbyServicParams | undefined, category: string, otherState?: object]>([
  ['without parameters', undefined, '주유소'],
  [
    'from the menu, whose category does not count',
    { screen: 'gnb', category: '세차장' },
    '주유소',
    { isCategoryMenuOpen: true },
  ],
  ['from the home', { screen: 'home', category: '정비소' }, '정비소'],
  ['with an unknown category', { screen: 'home', category: '없는 곳' }, '주유소'],
  ['from an expense, to search its place', { screen: 'ExpenditureLogDetail' }, '주유소', { isSearchOpen: true }],
  ['with a text for a place', { screen: 'CarManage', category: '주유소', selectedItem: 'text from a link' }, '주유소'],
  [
    'with a place of the car tab',
    { screen: 'CarManage', category: '주유소', selectedItem: station },
    '주유소',
    { selection: { place: station, distance: '1.2km', isPartner: false, isLocation: false } },
  ],
])('the state of the screen when it is opened %s', (_, params, category, otherState = {}) =>
  expect(initialStateOf(params)).toEqual({
    category,
    isCategoryMenuOpen: false,
    isSearchOpen: false,
    selection: undefined,
    ...otherState,
  }),
);
