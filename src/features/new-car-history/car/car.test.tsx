import { render, screen } from '@testing-library/react-native';
import { NewCarConsultingEstimationInfo } from './NewCarConsultingEstimationInfo';
import { NewCarConsultingImmediatelyInfo } from './NewCarConsultingImmediatelyInfo';
import { NewCarInfoTable } from './NewCarInfoTable';

const texts = () => screen.getAllByText(/^/).map((text) => text.props.children);

test('the table leaves out rows that do not apply and shows "-" for missing values, but not for empty ones', () => {
  render(
    <NewCarInfoTable
      tableData={[
        false,
        { title: '', desc: [{ text: '이름 없는 줄' }] },
        { title: '선납금', desc: [{ text: '20%' }, {}] },
        { title: '지역', desc: [] },
        { title: '색상' },
        { title: '문의', desc: [{ text: '' }] },
      ]}
    />,
  );
  expect(texts()).toEqual(['선납금', '20%', '-', '지역', '-', '색상', '-', '문의', '']);
});

test('a quote shows its discount with a minus, and "없음" for values that are no amounts', () => {
  const infoData = [{ title: '차량 기본가', desc: '미정' }, { title: '제안 할인금액', desc: 0 }, { title: '추가' }];
  render(<NewCarConsultingEstimationInfo infoData={infoData} totalPrice={1000} />);
  expect(texts()).toEqual(['차량 기본가', '없음', '제안 할인금액', '-0원', '추가', '없음', '예상 구매가격', '1,000원']);
});

const discountedCar = { paymentType: 'INSTALLMENT_PAY_IN_FULL', priceInfo: { sale_price: 9000, discount_percent: 10 } };
const fullPriceCar = { ...discountedCar, priceInfo: { sale_price: 10_000, discount_percent: 0 } };
test.each([
  ['the monthly payment', { paymentType: 'LEASE', priceInfo: { monthly_price: 100 } }, ['예상 납입금액', '월 100원']],
  [
    'that the payment is told at the consultation',
    { paymentType: 'RENT', priceInfo: {} },
    ['예상 납입금액', '상담 문의'],
  ],
  ['the total price', discountedCar, ['예상 구매가격', '9,000원']],
  [
    'the price before the discount, where the screen wants it',
    { ...discountedCar, hasOriginalPrice: true },
    ['10%', '10,000원', '예상 구매가격', '9,000원'],
  ],
  ['one price without a discount', { ...fullPriceCar, hasOriginalPrice: true }, ['예상 구매가격', '10,000원']],
])('a car in stock shows %s', (_, props, expectedTexts) => {
  render(<NewCarConsultingImmediatelyInfo originalPrice={10_000} {...props} />);
  expect(texts()).toEqual(expectedTexts);
});
