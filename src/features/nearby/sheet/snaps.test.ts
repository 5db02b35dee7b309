import { DETAIL_SNAPS } from '../detail/ServiceDetail';
import { LIST_SNAPS } from '../list/ServiceListBottomSheet';
import { type Snap, type SnapRule, snapAfter } from './snaps';

// In points, from the longest drag down to the longest drag up. A drag is long from 41 points on for the list, from 61
// on for the details. Short drags of the list may lead to an unexpected height: the rules of both sheets are the
// service's.
const drags = [61, 60, 41, 40, 0, -40, -41, -60, -61];
test.each<[name: string, from: Snap, rule: SnapRule, to: string]>([
  ['list', 'full', LIST_SNAPS, 'middle middle middle full middle middle full full full'],
  ['list', 'middle', LIST_SNAPS, 'collapsed collapsed collapsed middle middle middle full full full'],
  ['list', 'collapsed', LIST_SNAPS, 'collapsed collapsed collapsed middle collapsed collapsed middle middle middle'],
  ['detail', 'middle', DETAIL_SNAPS, 'collapsed middle middle middle middle middle middle middle full'],
  ['detail', 'collapsed', DETAIL_SNAPS, `${'collapsed '.repeat(8)}middle`],
])('the heights of the %s sheet after drags from "%s"', (_, from, rule, to) =>
  expect(drags.map((dy) => snapAfter(rule, from, dy)).join(' ')).toBe(to),
);
