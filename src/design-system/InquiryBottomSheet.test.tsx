import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { InquiryBottomSheet } from './InquiryBottomSheet';
import { OverlayRoot } from './overlay/OverlayWindow';

jest.useFakeTimers();

const advanceTime = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
function open(name: string, onBottomSheetClose?: () => void) {
  const onPress = jest.fn();
  act(() => InquiryBottomSheet.open({ name, description: '평일 09:00 ~ 18:00', onPress, onBottomSheetClose }));
  fireEvent(screen.getByText(`${name} 문의`), 'layout', { nativeEvent: { layout: { height: 100 } } });
  advanceTime(300);
  return onPress;
}

test('a press on the contact calls its `onPress` and closes the sheet; the close callback can open the sheet again', () => {
  render(
    <OverlayRoot>
      <InquiryBottomSheet />
    </OverlayRoot>,
  );
  const onClose = jest.fn(() => InquiryBottomSheet.open({ name: '보험', description: '' }));
  const onReplacedPress = open('주차');
  const onPress = open('대리운전', onClose);
  fireEvent.press(screen.getByText('대리운전 문의'));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(onReplacedPress).not.toHaveBeenCalled();
  expect(onClose).not.toHaveBeenCalled();
  advanceTime(300);
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(screen.getByText('보험 문의')).toBeTruthy();
  fireEvent(screen.getByText('보험 문의'), 'layout', { nativeEvent: { layout: { height: 100 } } });
  advanceTime(300);
  fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true }));
  advanceTime(300);
  expect(screen.queryByText('보험 문의')).toBeNull();
});
