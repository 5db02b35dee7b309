import { screen } from '@testing-library/react-native';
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
