import { act, renderHook, waitFor } from '@testing-library/react-native';
import { carryOut } from '@/api/write';
import { PROCEEDING_INSPECT_ID, state } from '@/core/atoms';
import { pendingRetries } from '@/core/retryAfterOutage';
import { photos } from '@/platform/photos';
import { settled } from '../../../../test/settled';
import { world } from '../../../../test/world';
import { submitInspectImages } from '../inspectionWrites';
import { withMainParts } from '../parts/positions';
import { type Shot, shotsOf } from './capturedParts';
import { useInspectionPhotos } from './useInspectionPhotos';

const shot = { id: 'front', kind: 'wide' } as const;
const photoOf = (name: string) => ({ uri: `file:///${name}`, name, type: 'image/jpeg', width: 4, height: 3 });
const photo = photoOf('front.jpg');
const UPLOAD = { path: '/api/driver/vehicle-inspect/:id', method: 'POST' };
const deleted = async () => (await world.calls()).filter(({ method }) => method === 'DELETE').length;

test('after a lost answer, photos count as handed in only if the history has their own estimate', async () => {
  await world.signIn();
  state.set(PROCEEDING_INSPECT_ID, '7');
  const path = '/api/driver/vehicle-inspect/:id/images';
  await world.next({ path, method: 'POST', body: {} });
  // `true`: as after a try whose answer was lost.
  await carryOut(submitInspectImages, [], true);
  expect((await world.calls()).filter((call) => call.path.endsWith('/7/images'))).toHaveLength(1);
});

test.each([
  ['is deleted from the server after the upload', 'minjun', 1],
  ['stays there if another user has signed in by then', 'seoyeon', 0],
])('a photo that the user removes during its upload %s', async (_, next, count) => {
  await world.signIn();
  state.set(PROCEEDING_INSPECT_ID, '7');
  const { result } = renderHook(() => useInspectionPhotos(withMainParts(({ id }) => id === 'front')));
  const body = { imageUrl: '/uploads/front.jpg' };
  await world.next({ ...UPLOAD, hang: true, body });
  await act(async () => result.current.take(shot, photo));
  await act(async () => result.current.remove(shot));
  await world.signIn(next);
  await act(() => world.release());
  await settled();
  expect(await deleted()).toBe(count);
});

test('when a photo is taken again during its upload, the new one counts and the old one is deleted', async () => {
  await world.signIn();
  state.set(PROCEEDING_INSPECT_ID, '7');
  const { result } = renderHook(() => useInspectionPhotos(withMainParts(({ id }) => id === 'front')));
  const linked = () => result.current.parts[0]?.uploadedMainPicturePath;
  await world.next({ ...UPLOAD, hang: true, body: { imageUrl: '/uploads/first.jpg' } });
  await world.next({ ...UPLOAD, body: { imageUrl: '/uploads/second.jpg' } });
  await act(async () => result.current.take(shot, photo));
  await act(async () => result.current.take(shot, photoOf('again.jpg')));
  // The second one does not wait for the first.
  await waitFor(() => expect(linked()).toBe('/uploads/second.jpg'));
  await act(() => world.release());
  await settled();
  expect([linked(), await deleted()]).toEqual(['/uploads/second.jpg', 1]);
});

test('two photos are sent at a time, the others after them; one that is removed before its turn is not sent', async () => {
  await world.signIn();
  state.set(PROCEEDING_INSPECT_ID, '7');
  const upload = jest.spyOn(photos, 'uploadPart');
  const { result } = renderHook(() => useInspectionPhotos(withMainParts(({ id }) => id === 'front')));
  await world.next({ ...UPLOAD, hang: true, times: 2, body: { imageUrl: '/uploads/a.jpg' } });
  await world.next({ ...UPLOAD, body: { imageUrl: '/uploads/b.jpg' } });
  const shots = shotsOf(result.current.parts);
  for (const one of shots) await act(async () => result.current.take(one, photoOf(`${one.id}-${one.kind}.jpg`)));
  await act(async () => result.current.remove(shots[2] as Shot));
  expect(upload).toHaveBeenCalledTimes(2);
  await act(() => world.release());
  await waitFor(() => expect(result.current.parts.at(-1)?.uploadedMainPicturePath).toBe('/uploads/b.jpg'));
  expect(upload).toHaveBeenCalledTimes(3);
  upload.mockRestore();
});

test.each([
  ['is sent by itself when the service is back', false, '/uploads/front.jpg'],
  ['is not sent any more after the user has left', true, undefined],
])('a photo that could not be sent in an outage %s', async (_, leaves, link) => {
  await world.signIn();
  state.set(PROCEEDING_INSPECT_ID, '7');
  const upload = jest.spyOn(photos, 'uploadPart');
  const { result, unmount } = renderHook(() => useInspectionPhotos(withMainParts(({ id }) => id === 'front')));
  await world.next({ ...UPLOAD, drop: true });
  await world.next({ ...UPLOAD, body: { imageUrl: '/uploads/front.jpg' } });
  await act(async () => result.current.take(shot, photo));
  await waitFor(() => expect(result.current.hasFailed(shot)).toBe(true));
  if (leaves) unmount();
  const [failure] = pendingRetries;
  pendingRetries.clear();
  await act(async () => failure?.again());
  await settled();
  expect(result.current.parts[0]?.uploadedMainPicturePath).toBe(link);
  expect(upload).toHaveBeenCalledTimes(leaves ? 1 : 2);
  // The service's own name for the type of a ".jpg".
  expect(upload).toHaveBeenLastCalledWith(expect.objectContaining({ name: 'front.jpg', type: 'image/jpg' }));
  upload.mockRestore();
});
