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

// Reports have always counted one slide too many: two of five at the first slide.
test.each([
  [0, 5, 40],
  [4, 5, 120],
  [0, 9, 22],
])('at the slide with index %s of %s slides, reports say that %s percent are seen', (index, count, percentage) => {
  expect(slideAmount(index, count)).toBe(percentage);
});
