import { fireEvent, render, screen } from '@testing-library/react-native';
import { links } from '@/platform/links';
import { HtmlText } from './HtmlText';

test('a tap opens a phone link but no script, and tables with a huge colspan or without cells do not crash', async () => {
  const open = jest.spyOn(links, 'open').mockRejectedValue(new Error('no app'));
  const source = `<p>문의: <a href="tel:15880002">고객센터</a>, <a href="javascript:alert(1)">여기</a></p>
    <table><tr><td colspan="999999999">칸</td></tr><tr></tr></table><table></table>`;
  render(<HtmlText source={source} />);
  fireEvent.press(await screen.findByRole('link', { name: '고객센터' }));
  fireEvent.press(screen.getByText('여기'));
  expect(open.mock.calls).toEqual([['tel:15880002']]);
  expect(screen.getByText('칸')).toBeTruthy();
});
