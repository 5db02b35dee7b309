import { fireEvent, render, screen } from '@testing-library/react-native';
import { OverlayRoot } from '../overlay/OverlayWindow';
import { RadioBottomSheet } from './RadioBottomSheet';

const buttonList = [
  { id: 36, text: '36개월' },
  { id: 48, text: '48개월' },
];
const checked = () => screen.getByRole('radio', { checked: true });

test('onPressSelectButton gets an entry when it is tapped and again from the button; a new `selectedId` replaces it', () => {
  const onPick = jest.fn();
  const draw = (selectedId?: number) => (
    <OverlayRoot>
      <RadioBottomSheet visible {...{ buttonList, selectedId }} selectButtonText="선택" onPressSelectButton={onPick} />
    </OverlayRoot>
  );
  const { rerender } = render(draw());
  fireEvent.press(screen.getByText('선택'));
  expect(onPick).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('48개월'));
  fireEvent.press(screen.getByText('선택'));
  expect(onPick.mock.calls).toEqual([[buttonList[1]], [buttonList[1]]]);
  expect(checked()).toBe(screen.getByRole('radio', { name: '48개월' }));
  rerender(draw(36));
  expect(checked()).toBe(screen.getByRole('radio', { name: '36개월' }));
});
