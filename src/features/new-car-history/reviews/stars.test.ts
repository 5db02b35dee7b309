import { starAt } from './NewCarDealerRatingsPanel';

// The score is rounded to one decimal first: 3.45 counts as 3.5 and shows half a star.
test.each([
  [3.44, 'full full full none none'],
  [3.45, 'full full full half none'],
  [3.94, 'full full full half none'],
  [3.95, 'full full full full none'],
  [4.5, 'full full full full half'],
  [undefined, 'none none none none none'],
])('a score of %s shows %s', (score, stars) => {
  expect([0, 1, 2, 3, 4].map((star) => starAt(star, score)).join(' ')).toBe(stars);
});
