import { render, screen } from '@testing-library/react-native';
import { NewCarConsultingEstimationInfo } from './NewCarConsultingEstimationInfo';
import { NewCarConsultingImmediatelyInfo } from './NewCarConsultingImmediatelyInfo';
import { NewCarInfoTable } from './NewCarInfoTable';

const texts = () => screen.getAllByText(/^/).map((text) => text.props.children);

test('the table leaves out rows that do not apply and shows "-" for missing values', () => {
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

const priceInfo = { sale_price: 9000, monthly_price: 100, discount_percent: 10 };
test.each([
  ['LEASE', priceInfo, false, ['예상 납입금액', '월 100원']],
  ['RENT', { discount_percent: 0 }, true, ['예상 납입금액', '상담 문의']],
  ['INSTALLMENT_PAY_IN_FULL', priceInfo, true, ['10%', '10,000원', '예상 구매가격', '9,000원']],
])(
  '%s shows the monthly payment or the whole price, and the price before a discount',
  (paymentType, price, hasOriginalPrice, expectedTexts) => {
    const props = { paymentType, hasOriginalPrice, originalPrice: 10_000 };
    render(<NewCarConsultingImmediatelyInfo {...props} priceInfo={price} />);
    expect(texts()).toEqual(expectedTexts);
  },
);
