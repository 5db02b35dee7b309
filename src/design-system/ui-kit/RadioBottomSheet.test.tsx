import { fireEvent, render, screen } from '@testing-library/react-native';
import { OverlayRoot } from '../overlay/OverlayWindow';
import { RadioBottomSheet } from './RadioBottomSheet';

const buttonList = [
  { id: 36, text: '36개월' },
  { id: 48, text: '48개월' },
];
const checked = () => screen.getByRole('radio', { checked: true });

const onPick = jest.fn();
const sheet = (selectedId?: number) => (
  <OverlayRoot>
    <RadioBottomSheet
      visible
      buttonList={buttonList}
      selectedId={selectedId}
      selectButtonText="선택"
      onPressSelectButton={onPick}
    />
  </OverlayRoot>
);

test('an entry is reported when it is tapped, and again by the select button', () => {
  render(sheet());
  fireEvent.press(screen.getByText('선택'));
  expect(onPick).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('48개월'));
  fireEvent.press(screen.getByText('선택'));
  expect(onPick.mock.calls).toEqual([[buttonList[1]], [buttonList[1]]]);
});

test('a tapped entry is checked until the owner passes another `selectedId`', () => {
  const { rerender } = render(sheet());
  fireEvent.press(screen.getByText('48개월'));
  expect(checked()).toBe(screen.getByRole('radio', { name: '48개월' }));
  rerender(sheet(36));
  expect(checked()).toBe(screen.getByRole('radio', { name: '36개월' }));
});
