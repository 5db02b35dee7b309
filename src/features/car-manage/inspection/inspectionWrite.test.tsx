import { act, fireEvent, screen } from '@testing-library/react-native';
import { invalidateTags } from '@/api/cacheTags';
import { createScreenOpener } from '../../../../test/createScreenOpener';
import { waitForQueries } from '../../../../test/waitForQueries';
import { world } from '../../../../test/world';
import { carManageScreens } from '../screens';
import { inspectionApi } from './inspectionApi';

const open = createScreenOpener(carManageScreens, { as: 'minjun' });

async function press(...names: string[]) {
  for (const name of names) {
    await act(async () => fireEvent.press(screen.getByRole('button', { name })));
    await waitForQueries();
  }
}

test('an item that is corrected after a lost answer replaces the first try', async () => {
  await open('InspectionWrite', { vehicleId: 2001, isEditable: false });
  fireEvent.changeText(screen.getByLabelText('정비 항목'), '루프 캐리어');
  fireEvent.changeText(screen.getByPlaceholderText('10,000'), '5000');
  await world.next({ path: '/api/platform/v2/vehicle/2001/inspection-item', method: 'POST', drop: true, acts: true });
  await press('추가하기', '확인');
  fireEvent.changeText(screen.getByPlaceholderText('10,000'), '7000');
  await press('추가하기');
  const { payload } = await inspectionApi.getInspectionList({ vehicleId: 2001 });
  const storedItems = payload.filter(({ inspectionItemDto }) => inspectionItemDto.name === '루프 캐리어');
  expect(storedItems.map(({ inspectionItemDto }) => inspectionItemDto.replacementCycleForDistance)).toEqual([7000]);
});

test('the typed name stays in the form while a repair of the item is recorded elsewhere', async () => {
  // The user's own item: the names of built-in items cannot be changed.
  await open('InspectionWrite', { vehicleId: 2001, inspectionId: 40_009, isEditable: true });
  fireEvent.changeText(await screen.findByLabelText('정비 항목'), '타이밍 벨트와 워터펌프');
  await act(async () => void invalidateTags(['repair'], { resetsLists: true }));
  await waitForQueries();
  expect(screen.getByLabelText('정비 항목').props.value).toBe('타이밍 벨트와 워터펌프');
});
