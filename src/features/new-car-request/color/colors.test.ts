import { internalColorOf, noteOf, pictureOf } from './colors';

const nameOfLength = (length: number) => '가'.repeat(length);

test.each([
  ['', '', false, 'info', ''],
  ['브라운', '', false, 'info', '브라운'],
  // The note about an empty name comes when the user has left the field.
  ['직접입력', '', true, 'info', '미정'],
  ['직접입력', '', false, 'blueInfo', '미정'],
  // A name has up to 30 letters.
  ['직접입력', nameOfLength(30), false, 'info', nameOfLength(30)],
  ['직접입력', nameOfLength(31), true, 'error', undefined],
  // After another choice the long name stays typed, and the note with it. The request takes the chosen colour.
  ['블랙', nameOfLength(31), false, 'error', '블랙'],
])(
  'choice "%s", typed name "%s", focus %s: the note is of type "%s" and the interior colour "%s"',
  (choice, typedName, hasFocus, type, color) => {
    expect(noteOf({ choice, typedName }, hasFocus).type).toBe(type);
    expect(internalColorOf({ choice, typedName })).toBe(color);
  },
);

test.each([
  ['the model before a colour is chosen', '/car.png', undefined, '/car.png'],
  ['the model while the colour is undecided', '/car.png', { color_name: '미정' }, '/car.png'],
  ['the chosen colour', '/car.png', { color_name: '블랙', car_img_path: '/black.png' }, '/black.png'],
  ['nothing if the chosen colour has no picture', '/car.png', { color_name: '블랙' }, undefined],
  ['nothing if the picture is no PNG and so has a background', '/car.jpg', undefined, undefined],
])('the picture of the car shows %s', (_, model_img_path, color, picture) => {
  const model = { model_id: 1, model_name: '', model_img_path, min_car_price: 0 };
  expect(pictureOf(model, color)).toBe(picture);
});
