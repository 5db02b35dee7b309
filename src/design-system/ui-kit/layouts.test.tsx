import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { KVNavigationHeader } from '../KVNavigationHeader';
import { KVText } from '../KVText';
import { OverlayRoot } from '../overlay/OverlayWindow';
import { palette } from '../palette';
import { SubScreenView } from '../SubScreenView';
import { KVStyles } from '../scaling';
import { FieldSectionLayout } from './FieldSectionLayout';
import { FullScreenModal } from './FullScreenModal';
import { SectionLayout } from './SectionLayout';

test('the back button leaves the screen or, if given, calls `onGoBackPress`; with `hasGoBack={false}` there is none', () => {
  const [goBack, onGoBackPress] = [jest.fn(), jest.fn()];
  const header = { navigation: { goBack }, options: {} };
  const { rerender } = render(<KVNavigationHeader {...header} />);
  fireEvent.press(screen.getByRole('button', { name: '뒤로 가기' }));
  rerender(<KVNavigationHeader {...header} {...{ onGoBackPress }} />);
  fireEvent.press(screen.getByRole('button', { name: '뒤로 가기' }));
  expect([goBack, onGoBackPress].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
  rerender(<KVNavigationHeader {...header} hasGoBack={false} options={{ title: '첫 화면' }} />);
  expect(screen.queryByRole('button')).toBeNull();
  expect(screen.getByRole('header', { name: '첫 화면' })).toBeTruthy();
});

test.each([
  [{ hasBasePadding: false, hasTitleHorizontalPadding: true }, 20, 20],
  // At the right is the arrow, whose picture has an empty edge.
  [{ hasBasePadding: false, hasTitleHorizontalPadding: true, onPressMore: () => {} }, 20, 11],
  [{ hasBasePadding: false }, undefined, undefined],
  // The section's own base padding insets the title already.
  [{ hasTitleHorizontalPadding: true }, undefined, undefined],
])('the title row of a section with %j is inset by %p and %p', (props, left, right) => {
  const { adjustScale } = KVStyles();
  const scaled = (size?: number) => size && adjustScale(size);
  render(<SectionLayout testID="section" title="혜택" {...props} />);
  const [row] = screen.getByTestId('section').children;
  const { paddingLeft, paddingRight } = StyleSheet.flatten((typeof row === 'object' && row.props.style) || {});
  expect([paddingLeft, paddingRight]).toEqual([scaled(left), scaled(right)]);
});

test('a divider stands between two entries of a list, but not above the first or below the last', () => {
  const entries = ['모델', '등급', '색상'].map((id) => ({ id }));
  const draw = (count: number) => (
    <FieldSectionLayout itemList={entries.slice(0, count)} renderItem={({ id }) => <KVText>{id}</KVText>} />
  );
  const lines = () =>
    screen
      .UNSAFE_getAllByType(View)
      .filter(({ props }) => StyleSheet.flatten(props.style)?.backgroundColor === palette.gray50).length;
  const { rerender } = render(draw(1));
  expect(lines()).toBe(0);
  rerender(draw(3));
  expect(lines()).toBe(2);
});

test('a form in a full-screen panel leaves no room for the home indicator: the panel ends above it', () => {
  const insets = { top: 47, bottom: 34, left: 0, right: 0 };
  render(
    <SafeAreaInsetsContext value={insets}>
      <OverlayRoot>
        <FullScreenModal visible>
          <SubScreenView testID="form" />
        </FullScreenModal>
      </OverlayRoot>
    </SafeAreaInsetsContext>,
  );
  expect(screen.getByTestId('form')).toHaveStyle({ paddingBottom: 0 });
});
