import { fireEvent, render, screen } from '@testing-library/react-native';
import { NewCarPricePanel } from './NewCarPricePanel';

const mockSendEvent = jest.fn();
jest.mock('@/api/analytics/useAnalytics', () => ({ useAnalytics: () => ({ sendEvent: mockSendEvent }) }));

const texts = () => screen.getAllByText(/./).map((text) => text.props.children);

test.each([
  // The note "세금 혜택 적용 전" is for cars that are taxed less: electric cars and hybrids, but not plug-in hybrids.
  ['휘발유+전기 (PHEV)', { carBasicPrice: '4원' }, ['차량 기본가격', '4원']],
  [
    '전기',
    { carBasicPrice: '4원', colorPrice: '+1원' },
    ['차량 기본가격', '4원', '세금 혜택 적용 전', '색상 가격', '+1원'],
  ],
  ['하이브리드', {}, ['세금 혜택 적용 전']],
])('for the fuel type %s and the prices %j the breakdown has the rows %j', (fuelType, totalPriceList, rows) => {
  render(
    <NewCarPricePanel
      isOpen
      totalPrice={5000}
      totalPriceList={totalPriceList}
      fuelType={fuelType}
      hasNotPriceOptions
    />,
  );
  expect(texts()).toEqual([...rows, '가격 미표시 옵션 제외', '예상 차량가격', '5,000원']);
});

const pressLabel = () => fireEvent.press(screen.getByText('예상 차량가격'));

test('a press on the label shows an explanation, which stays until it is closed, also when the breakdown opens', () => {
  const explanation = () => screen.queryByText(/예상 금액으로/);
  const panel = { totalPrice: 5000, totalPriceList: {} };
  const { rerender } = render(<NewCarPricePanel {...panel} isOpen={false} />);
  pressLabel();
  rerender(<NewCarPricePanel {...panel} isOpen />);
  expect(explanation()).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: '닫기' }));
  expect(explanation()).toBeNull();
});

test('each press on the label counts in the analytics', () => {
  render(<NewCarPricePanel totalPrice={5000} totalPriceList={{}} isOpen={false} />);
  mockSendEvent.mockClear();
  pressLabel();
  pressLabel();
  expect(mockSendEvent).toHaveBeenCalledTimes(2);
});
