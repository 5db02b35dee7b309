import { screen } from '@testing-library/react-native';
import { createScreenOpener } from '../../../../test/createScreenOpener';
import { newCarRequestScreens } from '../screens';

const open = createScreenOpener(newCarRequestScreens, { as: 'minjun' });

test('a model without grades says that none is sold', async () => {
  await open('NewCarChoiceGrade', {
    requestType: 'consulting',
    selectedBrand: { brand_id: 7, brand_name: '쉐보레', brand_img_path: '', is_domestic: true },
    selectedModel: { model_id: 703, model_name: '스파크', model_img_path: '', min_car_price: 0 },
  });
  expect(await screen.findByText('판매 중인 세부모델이 없어요')).toBeTruthy();
});
