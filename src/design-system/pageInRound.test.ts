import { pageInRound } from './pageInRound';

test.each([
  [0, 0],
  [4.6, 0],
  [-0.4, 0],
  [-1, 4],
  [-6.2, 4],
  [12, 2],
])('of five pages the carousel shows at place %s page %s', (place, page) => {
  expect(pageInRound(place, 5)).toBe(page);
});
