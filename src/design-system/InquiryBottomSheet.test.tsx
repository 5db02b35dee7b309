import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { InquiryBottomSheet } from './InquiryBottomSheet';
import { OverlayRoot } from './overlay/OverlayWindow';

jest.useFakeTimers();

const waitForSlide = () => act(() => jest.advanceTimersByTime(300));
/** The sheet slides in once its content has been measured. */
function slideIn(name: string) {
  fireEvent(screen.getByText(`${name} 문의`), 'layout', { nativeEvent: { layout: { height: 100 } } });
  waitForSlide();
}
function open(name: string, onBottomSheetClose?: () => void) {
  const onPress = jest.fn();
  act(() => InquiryBottomSheet.open({ name, description: '평일 09:00 ~ 18:00', onPress, onBottomSheetClose }));
  slideIn(name);
  return onPress;
}

beforeEach(() => {
  render(
    <OverlayRoot>
      <InquiryBottomSheet />
    </OverlayRoot>,
  );
});

test('a press on the contact calls the `onPress` of the inquiry that was opened last', () => {
  const onReplacedPress = open('주차');
  const onPress = open('대리운전');
  fireEvent.press(screen.getByText('대리운전 문의'));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(onReplacedPress).not.toHaveBeenCalled();
});

test('the close callback, called when the sheet has slid out, can open the sheet again', () => {
  const onClose = jest.fn(() => InquiryBottomSheet.open({ name: '보험', description: '' }));
  open('대리운전', onClose);
  fireEvent.press(screen.getByText('대리운전 문의'));
  expect(onClose).not.toHaveBeenCalled();
  waitForSlide();
  expect(onClose).toHaveBeenCalledTimes(1);
  slideIn('보험');
  fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true }));
  waitForSlide();
  expect(screen.queryByText('보험 문의')).toBeNull();
});
