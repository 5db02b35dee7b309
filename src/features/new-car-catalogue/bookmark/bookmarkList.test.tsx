import { act, fireEvent, screen } from '@testing-library/react-native';
import { closeScreens, push } from '@/core/navigation';
import { createScreenOpener } from '../../../../test/createScreenOpener';
import { waitForQueries } from '../../../../test/waitForQueries';
import { world } from '../../../../test/world';
import { newCarCatalogueScreens } from '../screens';

const TUCSON = { brandId: 5, modelId: 506, gradeId: 50_601 };

const open = createScreenOpener(newCarCatalogueScreens, { as: 'sian' });
const toggle = (car: string) =>
  act(async () => void fireEvent.press(screen.getByRole('button', { name: `${car} 북마크` })));
/** Names of the cars whose bookmark button is selected. */
const markedCars = () =>
  screen
    .queryAllByRole('button', { name: / 북마크$/, selected: true })
    .map(({ props }) => props.accessibilityLabel.replace(' 북마크', ''));

test('a car whose bookmark is removed stays in the list and can be marked again', async () => {
  await open('BookmarkList');
  await screen.findByText('모델 Y');
  const initialCars = markedCars();
  await toggle('모델 Y');
  await waitForQueries();
  expect(markedCars()).toEqual(initialCars.filter((car) => car !== '모델 Y'));
  await toggle('모델 Y');
  await waitForQueries();
  expect(markedCars()).toEqual(initialCars);
});

test('a bookmark shows as removed only when its own removal is answered', async () => {
  await open('BookmarkList');
  await screen.findByText('모델 Y');
  const initialCars = markedCars();
  await world.next({ path: '/api/main/bookmark-cars/:id', method: 'DELETE', hang: true });
  await toggle('모델 Y');
  await toggle('그레나디어');
  await waitForQueries();
  expect(markedCars()).toEqual(initialCars.filter((car) => car !== '그레나디어'));
  await act(() => world.release());
  await waitForQueries();
  expect(markedCars()).toEqual(initialCars.filter((car) => !['모델 Y', '그레나디어'].includes(car)));
});

test('a bookmark that is removed on the car’s own page is removed in the list too', async () => {
  await open('BookmarkList');
  await screen.findByText('모델 Y');
  const initialCars = markedCars();
  await act(async () => void fireEvent.press(screen.getByText('모델 Y')));
  await waitForQueries();
  await act(async () => void fireEvent.press(screen.getByRole('button', { name: '북마크', selected: true })));
  await waitForQueries();
  await act(async () => closeScreens(1));
  expect(markedCars()).toEqual(initialCars.filter((car) => car !== '모델 Y'));
  expect(screen.getByText('모델 Y')).toBeTruthy();
});

test('a car that is marked on its own page joins the list from which the user came', async () => {
  await open('BookmarkList');
  await screen.findByText('모델 Y');
  const initialCars = markedCars();
  await act(async () => void push('CarGradeDetail', TUCSON));
  await waitForQueries();
  await act(async () => void fireEvent.press(screen.getByRole('button', { name: '북마크', selected: false })));
  await waitForQueries();
  await act(async () => closeScreens(1));
  expect(markedCars()).toEqual(['투싼 (NX4)', ...initialCars]);
});
