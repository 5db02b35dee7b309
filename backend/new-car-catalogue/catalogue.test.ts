import { localSettings } from '@/core/settings.types';
import { handleRequest } from '../handleRequest';
import { subjectOf } from '../pictures/subjectOf';

const headers = { 'x-api-key': localSettings('').NEW_CAR_DRIVER_KEY };
const read = async (path: string) => {
  const reply = await handleRequest(new Request(`http://localhost/api/${path}`, { headers }));
  const body = await reply.json();
  return path.startsWith('newcar') ? body.payload : body;
};

test('the catalogue and the steps of a request offer the same things under the same ids', async () => {
  const brands: { id: number }[] = await read('main/cars/brands');
  const asked: { brand_id: number }[] = await read('newcar/v2/car/brand');
  expect(asked.map(({ brand_id }) => brand_id)).toEqual(brands.map(({ id }) => id));
  // An odd number: the app shows the brands in two rows, which then differ in length.
  expect(brands.length % 2).toBe(1);

  for (const grade of [50_701, 50_702, 670_202]) {
    const colours: { id: number; price: number }[] = await read(`main/cars/grades/${grade}/colors?position=1`);
    const choices: { color_id: number; color_price: number; color_position: string }[] = await read(
      `newcar/v2/car/grade/${grade}/color`,
    );
    expect(choices.filter((one) => one.color_position === '1').map((one) => [one.color_id, one.color_price])).toEqual(
      colours.map(({ id, price }) => [id, price]),
    );
    const options: { id: number }[] = await read(`main/cars/grades/${grade}/select-options`);
    const extras: { option_id: number }[] = await read(`newcar/v2/car/grade/${grade}/option`);
    expect(extras.map(({ option_id }) => option_id)).toEqual(options.map(({ id }) => id));
  }
});

test('every brand has a mark of its own', async () => {
  const brands: { whiteLogoPath: string }[] = await read('main/cars/brands');
  const marks = brands.map(({ whiteLogoPath }) => subjectOf(decodeURIComponent(whiteLogoPath)).draw());
  expect(new Set(marks).size).toBe(brands.length);
});
