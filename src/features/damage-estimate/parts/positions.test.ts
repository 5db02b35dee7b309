import { isEntire, mainIds, POSITION_LIST, subIds, toggled, withMainParts } from './positions';

const none = withMainParts(() => false);
const tap = (ids: string) =>
  ids.split(' ').reduce((cells, id) => toggled(cells, POSITION_LIST.find((one) => one.id === id) as never), none);

test.each([
  ['front', 'front', 'frontLeft,frontRight'],
  ['frontLeft', 'frontLeft', 'front,left'],
  ['rearRight', 'rearRight', 'right,rear'],
  ['front frontRight', 'front,frontRight', 'frontLeft,right'],
  ['front frontRight frontRight', 'front', 'frontLeft,frontRight'],
  ['front front', '', ''],
])('taps on "%s" mark "%s" as damaged and "%s" as neighbours', (taps, main, sub) => {
  expect([mainIds(tap(taps)).join(','), subIds(tap(taps)).join(',')]).toEqual([main, sub]);
});

test('all eight parts can be marked as damaged, but not the middle', () => {
  const all = withMainParts(() => true);
  expect(isEntire(all)).toBe(true);
  expect(mainIds(all).join(',')).toBe('frontLeft,front,frontRight,left,right,rearLeft,rear,rearRight');
  expect(subIds(all)).toEqual([]);
});
