import { isPlateNumber } from './plateNumber';

test.each([
  ['12가3456', true],
  ['123가4567', true],
  ['', false],
  ['1234가567', false],
  ['1가2345', false],
  ['12 가3456', false],
  ['12a3456', false],
  ['12ㄱ3456', false],
  // Full-width digits.
  ['１２가3456', false],
  ['12가34567', false],
])('"%s" is accepted as a plate number: %s', (text, isValid) => {
  expect(isPlateNumber(text)).toBe(isValid);
});
