import { hasAllMainParts, mainIdsOf, POSITION_LIST, subIdsOf, togglePart, withMainParts } from './positions';

const noMainParts = withMainParts(() => false);
const cellsAfterTaps = (ids: string) =>
  ids
    .split(' ')
    .reduce(
      (cells, id) => togglePart(cells, POSITION_LIST.find((position) => position.id === id) as never),
      noMainParts,
    );

test.each([
  ['front', 'front', 'frontLeft,frontRight'],
  ['frontLeft', 'frontLeft', 'front,left'],
  ['rearRight', 'rearRight', 'right,rear'],
  ['front frontRight', 'front,frontRight', 'frontLeft,right'],
  ['front frontRight frontRight', 'front', 'frontLeft,frontRight'],
  ['front front', '', ''],
])('taps on "%s" mark "%s" as damaged and "%s" as neighbours', (taps, main, sub) => {
  expect([mainIdsOf(cellsAfterTaps(taps)).join(','), subIdsOf(cellsAfterTaps(taps)).join(',')]).toEqual([main, sub]);
});

test('all eight parts can be marked as damaged, but not the middle', () => {
  const allMainParts = withMainParts(() => true);
  expect(hasAllMainParts(allMainParts)).toBe(true);
  expect(mainIdsOf(allMainParts).join(',')).toBe('frontLeft,front,frontRight,left,right,rearLeft,rear,rearRight');
  expect(subIdsOf(allMainParts)).toEqual([]);
});
