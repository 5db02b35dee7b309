import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { CostPager } from './CostPager';

test('the second card stays in its place when a foldable phone is opened', () => {
  const scrollTo = jest.spyOn(ScrollView.prototype as unknown as { scrollTo: () => void }, 'scrollTo');
  const total = { amount: 120_000, totalAmount: 157_000 };
  render(
    <CostPager
      pages={[
        { type: 'Bar', average: 0, monthlyList: [], ...total },
        { type: 'Gauge', expenditureType: 'REFUEL', ...total },
      ]}
    />,
  );
  const pager = screen.UNSAFE_getByType(ScrollView);
  const setWidth = (width: number) => fireEvent(pager, 'layout', { nativeEvent: { layout: { width } } });
  const scroll = (x: number, width: number) =>
    fireEvent.scroll(pager, { nativeEvent: { contentOffset: { x }, layoutMeasurement: { width } } });
  setWidth(290);
  scroll(290, 290);
  // Android first moves the old, narrow cards to the end of the wide pager.
  scroll(20, 560);
  setWidth(560);
  expect(scrollTo).toHaveBeenLastCalledWith({ x: 560, animated: false });
});
