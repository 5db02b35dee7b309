import { fireEvent, render, screen } from '@testing-library/react-native';
import { links } from '@/platform/links';
import { HtmlText } from './HtmlText';

test('a link to a phone number opens, and a link with a script is plain text', async () => {
  // A tablet may have no app for calls: the failure is ignored.
  const open = jest.spyOn(links, 'open').mockRejectedValue(new Error('no app'));
  render(
    <HtmlText source='<p>문의: <a href="tel:15880002">고객센터</a>, <a href="javascript:alert(1)">여기</a></p>' />,
  );
  fireEvent.press(await screen.findByRole('link', { name: '고객센터' }));
  fireEvent.press(screen.getByText('여기'));
  expect(open.mock.calls).toEqual([['tel:15880002']]);
});

test('a text with a huge colspan, a row without cells and a table without rows is drawn', async () => {
  const source = '<table><tr><td colspan="999999999">칸</td></tr><tr></tr></table><table></table>';
  render(<HtmlText source={source} />);
  expect(await screen.findByText('칸')).toBeTruthy();
});
