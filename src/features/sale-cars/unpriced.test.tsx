import { screen } from '@testing-library/react-native';
import { opener } from '../../../test/open';
import { world } from '../../../test/world';
import { saleCarScreens } from './screens';

const open = opener(saleCarScreens, { as: 'minjun' });

test('a car whose price and kinds of sale are missing is listed all the same', async () => {
  const model = { model_id: 1, model_name: '레이', brand_name: '기아', sale_type_list: null };
  const car = { sale_car_id: 1, grade_name: '트렌디', year: 2026, sale_type: 'RENT' };
  const price = { sale_car_price_response_dto: null };
  const reply = (payload: object) => ({ success: true, payload: [payload] });
  await world.next({ path: '/api/newcar/v1/saleCar/model', times: 3, body: reply({ ...model, ...price }) });
  await world.next({ path: '/api/newcar/v1/saleCar', body: reply({ ...car, ...price }) });
  await open('NewCarImmediatelyCar');
  expect(await screen.findByText('월 0만원~')).toBeTruthy();
  await open('NewCarImmediatelyCarDetail', { paymentType: 'LEASE_RENT', modelId: 1 });
  expect(await screen.findByText('월 0만원')).toBeTruthy();
  expect(screen.getByText('레이')).toBeTruthy();
});
