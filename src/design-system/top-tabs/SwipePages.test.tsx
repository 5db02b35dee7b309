import { render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { KVStyles } from '../scaling';
import { SwipePages } from './SwipePages';

const pages = (index: number) => (
  <SwipePages count={4} index={index} onIndexChange={jest.fn()} renderTabs={() => null} renderPage={() => null} />
);

test('the pager turns to the tab that was pressed last, also if it is still near it on its way to another one', () => {
  const { windowWidth } = KVStyles();
  const { rerender } = render(pages(0));
  const scrollTo = jest.spyOn(screen.UNSAFE_getByType(ScrollView).instance, 'scrollTo');
  rerender(pages(3));
  expect(scrollTo).toHaveBeenLastCalledWith({ x: 3 * windowWidth, animated: true });
  rerender(pages(0));
  expect(scrollTo).toHaveBeenLastCalledWith({ x: 0, animated: true });
});
