import { act, renderHook } from '@testing-library/react-native';
import { PROCEEDING_INSPECT_ID, state } from '@/core/atoms';
import { settled } from '../../../../test/settled';
import { world } from '../../../../test/world';
import { withMainParts } from '../parts/positions';
import { useInspectionPhotos } from './useInspectionPhotos';

const shot = { id: 'front', kind: 'wide' } as const;
const photo = { uri: 'file:///front.jpg', name: 'front.jpg', type: 'image/jpeg', width: 4, height: 3 };
const deleted = async () => (await world.calls()).filter(({ method }) => method === 'DELETE').length;

test.each([
  ['goes from the server when its upload has ended', 'minjun', 1],
  ['is left alone when somebody else is signed in by then', 'seoyeon', 0],
])('a photo that was removed on its way %s', async (_, next, count) => {
  await world.signIn();
  state.set(PROCEEDING_INSPECT_ID, '7');
  const { result } = renderHook(() => useInspectionPhotos(withMainParts(({ id }) => id === 'front')));
  const body = { imageUrl: '/uploads/front.jpg' };
  await world.next({ path: '/api/driver/vehicle-inspect/:id', method: 'POST', hang: true, body });
  await act(async () => result.current.take(shot, photo));
  await act(async () => result.current.remove(shot));
  await world.signIn(next);
  await act(() => world.release());
  await settled();
  expect(await deleted()).toBe(count);
});
