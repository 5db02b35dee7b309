import { act, fireEvent, screen } from '@testing-library/react-native';
import { navigator } from '@/core/navigation';
import { createScreenOpener } from '../../../test/createScreenOpener';
import { waitForQueries } from '../../../test/waitForQueries';
import { world } from '../../../test/world';
import { saleCarScreens } from './screens';

const open = createScreenOpener(saleCarScreens, { as: 'minjun' });

test('models and cars without a price or sale types are still listed', async () => {
  const model = { model_id: 1, model_name: '레이', brand_name: '기아', sale_type_list: null };
  const car = { sale_car_id: 1, grade_name: '트렌디', year: 2026, sale_type: 'RENT' };
  const price = { sale_car_price_response_dto: null };
  const reply = (payload: object) => ({ success: true, payload: [payload] });
  // Three calls: for the two tabs of the list, and for the model's own screen.
  await world.next({ path: '/api/newcar/v1/saleCar/model', times: 3, body: reply({ ...model, ...price }) });
  await world.next({ path: '/api/newcar/v1/saleCar', body: reply({ ...car, ...price }) });
  await open('NewCarImmediatelyCar');
  expect(await screen.findByText('상담 문의')).toBeTruthy();
  await open('NewCarImmediatelyCarDetail', { paymentType: 'LEASE_RENT', modelId: 1 });
  expect(await screen.findByText('레이')).toBeTruthy();
  expect(screen.getByText('상담 문의')).toBeTruthy();
});

test('a model that is tapped while its tab is still sliding away opens with its own way of paying', async () => {
  await open('NewCarImmediatelyCar');
  const model = await screen.findByText('기아 카니발 (KA4)');
  fireEvent.press(screen.getByText('할부 / 일시불'));
  fireEvent.press(model);
  expect(navigator.getCurrentRoute()).toMatchObject({
    name: 'NewCarImmediatelyCarDetail',
    params: { paymentType: 'LEASE_RENT' },
  });
});

test('when two cars are tapped while the model loads, the form opens for the second one', async () => {
  await world.next({ path: '/api/newcar/v1/saleCar/model', hang: true });
  await open('NewCarImmediatelyCarDetail', { paymentType: 'INSTALLMENT_PAY_IN_FULL', modelId: 6702 });
  fireEvent.press(await screen.findByText('2026년형 520i'));
  fireEvent.press(screen.getByText('2026년형 523d'));
  await act(() => world.release());
  await waitForQueries();
  expect(navigator.getCurrentRoute()).toMatchObject({
    name: 'NewCarImmediatelyForm',
    params: { newCarSaleCarInfo: { grade_name: '523d', model_name: '5시리즈 (G60)' } },
  });
});
