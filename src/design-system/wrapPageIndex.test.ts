import { wrapPageIndex } from './wrapPageIndex';

test.each([
  [0, 0],
  [4.6, 0],
  [-0.4, 0],
  [-1, 4],
  [-6.2, 4],
  [12, 2],
])('at position %s an endless carousel of five pages shows page %s', (position, page) => {
  expect(wrapPageIndex(position, 5)).toBe(page);
});
