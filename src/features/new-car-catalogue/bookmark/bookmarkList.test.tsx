import { act, fireEvent, screen } from '@testing-library/react-native';
import { closeScreens } from '@/core/navigation';
import { opener } from '../../../../test/open';
import { settled } from '../../../../test/settled';
import { world } from '../../../../test/world';
import { newCarCatalogueScreens } from '../screens';

const open = opener(newCarCatalogueScreens, { as: 'sian' });
const toggle = (car: string) =>
  act(async () => void fireEvent.press(screen.getByRole('button', { name: `${car} 북마크` })));
const marked = () =>
  screen
    .getAllByRole('button', { name: / 북마크$/, selected: true })
    .map(({ props }) => props.accessibilityLabel.replace(' 북마크', ''));

test('cars stay when they are unmarked, and each answer changes its own car alone', async () => {
  await open('BookmarkList');
  await screen.findByText('모델 Y');
  const before = marked();
  await world.next({ path: '/api/main/bookmark-cars/:id', method: 'DELETE', hang: true });
  await toggle('모델 Y');
  await toggle('그레나디어');
  await settled();
  expect(marked()).toEqual(before.filter((car) => car !== '그레나디어'));
  await act(() => world.release());
  await settled();
  await toggle('그레나디어');
  await settled();
  expect(marked()).toEqual(before.filter((car) => car !== '모델 Y'));
  expect(screen.getByText('모델 Y')).toBeTruthy();
});

test('a car that is unmarked on its own page is unmarked in the list too', async () => {
  await open('BookmarkList');
  await screen.findByText('모델 Y');
  const before = marked();
  await act(async () => void fireEvent.press(screen.getByText('모델 Y')));
  await settled();
  await act(async () => void fireEvent.press(screen.getByRole('button', { name: '북마크', selected: true })));
  await settled();
  await act(async () => closeScreens(1));
  expect(marked()).toEqual(before.filter((car) => car !== '모델 Y'));
  expect(screen.getByText('모델 Y')).toBeTruthy();
});
