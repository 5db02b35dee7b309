import { slideAmount } from './slideAmount';
import { dragAngle, frameAt } from './turn';

// A drag over the whole window turns the car once around, through 18 pictures.
test.each([
  [0, 0],
  [-0.1, 16],
  [0.5, 9],
  [1, 0],
  [-2.1, 16],
])('a drag over %s of the window shows picture %s', (share, frame) => {
  expect(frameAt(dragAngle(share * 390, 390))).toBe(frame);
});

test('the percentage of seen slides in reports counts one slide too many, as it always has', () => {
  expect([slideAmount(0, 5), slideAmount(4, 5), slideAmount(0, 9)]).toEqual([40, 120, 22]);
});
