import { fireEvent, screen } from '@testing-library/react-native';
import * as navigation from '@/core/navigation';
import { createScreenOpener, screenWith } from '../../../../../test/createScreenOpener';
import { world } from '../../../../../test/world';
import { NewCarMainBanner } from './NewCarMainBanner';

test('when one banner follows another, the home always shows one of them', async () => {
  const change = new Date();
  change.setSeconds(0, 0);
  const body = [
    { id: 1, title: '지난 혜택', visible_from: '2020-01-01T00:00:00Z', visible_to: change.toISOString() },
    { id: 2, title: '새 혜택', visible_from: change.toISOString(), visible_to: '2999-01-01T00:00:00Z' },
  ];
  await world.next({ path: '/api/cms/app-banners', body, times: 9 });
  // The banner belongs to a tab, and tabs are empty in these tests: it takes the place of another screen.
  await createScreenOpener({ BookmarkList: screenWith(NewCarMainBanner) })('BookmarkList');
  expect(await screen.findByText('새 혜택')).toBeTruthy();
  expect(screen.queryByText('지난 혜택')).toBeNull();
});

const always = { id: 1, visible_from: '2020-01-01T00:00:00Z', visible_to: '2999-01-01T00:00:00Z' };

test('a banner’s texts read well, and its address may end with a blank', async () => {
  const body = [
    { ...always, title: '&ldquo;겨울&rdquo;<br/>혜택', subtitle: '<b>신차</b> &#8211; 12월', url: 'https://a.kr/1 ' },
  ];
  await world.next({ path: '/api/cms/app-banners', body, times: 9 });
  const push = jest.spyOn(navigation, 'push').mockImplementation(() => {});
  await createScreenOpener({ BookmarkList: screenWith(NewCarMainBanner) })('BookmarkList');
  fireEvent.press(await screen.findByText('“겨울”\n혜택'));
  expect(push).toHaveBeenCalledWith('CommonWebView', expect.objectContaining({ uri: 'https://a.kr/1' }));
  expect(screen.getByText('신차 – 12월')).toBeTruthy();
});

test('a banner without an address is no button', async () => {
  await world.next({ path: '/api/cms/app-banners', body: [{ ...always, title: '새해 인사' }], times: 9 });
  await createScreenOpener({ BookmarkList: screenWith(NewCarMainBanner) })('BookmarkList');
  expect(await screen.findByText('새해 인사')).toBeTruthy();
  expect(screen.queryByRole('button', { name: '새해 인사' })).toBeNull();
});
