import { localSettings } from '@/core/settings.types';
import { handleRequest } from '../handleRequest';
import { drawingFor } from '../pictures/drawingFor';

const headers = { 'x-api-key': localSettings('').NEW_CAR_DRIVER_KEY };
const read = async (path: string) => {
  const reply = await handleRequest(new Request(`http://localhost/api/${path}`, { headers }));
  const body = await reply.json();
  return path.startsWith('newcar') ? body.payload : body;
};

test('the catalogue and the steps of a request offer the same brands, colours and options under the same ids', async () => {
  const brands: { id: number }[] = await read('main/cars/brands');
  const requestBrands: { brand_id: number }[] = await read('newcar/v2/car/brand');
  expect(requestBrands.map(({ brand_id }) => brand_id)).toEqual(brands.map(({ id }) => id));

  // The first grade of a domestic model, which has the fewest options, the second one, and an imported car.
  for (const grade of [50_701, 50_702, 670_202]) {
    const colours: { id: number; price: number }[] = await read(`main/cars/grades/${grade}/colors?position=1`);
    const requestColours: { color_id: number; color_price: number; color_position: string }[] = await read(
      `newcar/v2/car/grade/${grade}/color`,
    );
    const exteriors = requestColours.filter(({ color_position }) => color_position === '1');
    expect(exteriors.map(({ color_id, color_price }) => [color_id, color_price])).toEqual(
      colours.map(({ id, price }) => [id, price]),
    );
    const options: { id: number }[] = await read(`main/cars/grades/${grade}/select-options`);
    const requestOptions: { option_id: number }[] = await read(`newcar/v2/car/grade/${grade}/option`);
    expect(requestOptions.map(({ option_id }) => option_id)).toEqual(options.map(({ id }) => id));
  }
});

test('the number of brands is odd, so that the local app shows them in two rows of different length', async () => {
  expect((await read('main/cars/brands')).length % 2).toBe(1);
});

test('no two brands have the same logo', async () => {
  const brands: { whiteLogoPath: string }[] = await read('main/cars/brands');
  const logos = brands.map(({ whiteLogoPath }) => drawingFor(decodeURIComponent(whiteLogoPath)).draw());
  expect(new Set(logos).size).toBe(brands.length);
});
