import { fireEvent, render, screen } from '@testing-library/react-native';
import { NewCarPricePanel } from './NewCarPricePanel';

const mockSendEvent = jest.fn();
jest.mock('@/api/analytics/useAnalytics', () => ({ useAnalytics: () => ({ sendEvent: mockSendEvent }) }));

const texts = () => screen.getAllByText(/./).map((text) => text.props.children);

test.each([
  ['휘발유+전기 (PHEV)', {}, ['차량 기본가격', '4원']],
  ['전기', { colorPrice: '+1원' }, ['차량 기본가격', '4원', '세금 혜택 적용 전', '색상 가격', '+1원']],
  ['하이브리드', { carBasicPrice: '' }, ['세금 혜택 적용 전']],
])('fuel type %s: a car that is taxed less has a note, also without a basic price', (fuelType, prices, rows) => {
  render(
    <NewCarPricePanel
      isOpen
      totalPrice={5000}
      totalPriceList={{ carBasicPrice: '4원', ...prices }}
      fuelType={fuelType}
      hasNotPriceOptions
    />,
  );
  expect(texts()).toEqual([...rows, '가격 미표시 옵션 제외', '예상 차량가격', '5,000원']);
});

test('the explanation stays until it is closed, also when the breakdown opens', () => {
  const panel = { totalPrice: 5000, totalPriceList: {} };
  const { rerender } = render(<NewCarPricePanel {...panel} isOpen={false} />);
  fireEvent.press(screen.getByText('예상 차량가격'));
  rerender(<NewCarPricePanel {...panel} isOpen />);
  fireEvent.press(screen.getByText('예상 차량가격'));
  expect(mockSendEvent).toHaveBeenCalledTimes(2);
  fireEvent.press(screen.getByRole('button', { name: '닫기' }));
  expect(texts()).toEqual(['예상 차량가격', '5,000원']);
});
