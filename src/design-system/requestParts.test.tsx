import { fireEvent, render, screen } from '@testing-library/react-native';
import { NewCarMultilineInput } from './NewCarMultilineInput';
import { NoticeAccordionList } from './NoticeAccordion';
import { palette } from './palette';
import { VehicleInspectStarPanel } from './VehicleInspectStarPanel';

test('a tap on the fourth star gives the score 4', () => {
  const onStarPress = jest.fn();
  render(<VehicleInspectStarPanel score={3} onStarPress={onStarPress} />);
  expect(screen.getByRole('radio', { checked: true })).toHaveProp('accessibilityLabel', '3점');
  fireEvent.press(screen.getByRole('radio', { name: '4점' }));
  expect(onStarPress).toHaveBeenCalledWith(4);
});

test('NewCarMultilineInput takes one letter more than allowed, and then shows the length in red', () => {
  const field = { maxTextLength: 5, onChangeText: () => {}, hasFocus: true, onFocus: () => {}, onBlur: () => {} };
  const { rerender } = render(<NewCarMultilineInput {...field} label="문의" value="가나다라마" />);
  expect(screen.getByLabelText('문의')).toHaveProp('maxLength', 6);
  expect(screen.getByText('5 / 5')).toHaveStyle({ color: palette.gray500 });
  rerender(<NewCarMultilineInput {...field} label="문의" value="가나다라마바" />);
  expect(screen.getByText('6 / 5')).toHaveStyle({ color: palette.error });
});

test('at most one question of the list is open', () => {
  const itemList = ['하나', '둘'].map((title) => ({ title, description: `${title}의 답` }));
  render(<NoticeAccordionList itemList={itemList} hasServiceLabel={false} />);
  const answers = () => screen.queryAllByText(/의 답/).map((answer) => answer.props.children);
  expect(answers()).toEqual([]);
  fireEvent.press(screen.getByText('하나'));
  fireEvent.press(screen.getByText('둘'));
  expect(answers()).toEqual(['둘의 답']);
  fireEvent.press(screen.getByText('둘'));
  expect(answers()).toEqual([]);
});
