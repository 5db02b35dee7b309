import { isPlateNumber, typedPlateNumber } from './plateNumber';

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

test.each([
  ['123가 4567', '123가4567'],
  ['123가45678', '123가4567'],
  // A keyboard composes the syllable anew in the middle of a full plate.
  ['123ㅅㆍ4567', '123ㅅㆍ4567'],
  // A digit too many in a short plate is shown as a mistake: cutting it off might leave another car's plate.
  ['12가34567', '12가34567'],
])('"%s" stands in the field as "%s"', (text, plate) => {
  expect(typedPlateNumber(text)).toBe(plate);
});
