import { act, renderHook, waitFor } from '@testing-library/react-native';
import { PROCEEDING_INSPECT_ID, state } from '@/core/atoms';
import { pendingRetries } from '@/core/retryAfterOutage';
import { photos } from '@/platform/photos';
import { waitForQueries } from '../../../../test/waitForQueries';
import { world } from '../../../../test/world';
import { withMainParts } from '../parts/positions';
import { type Shot, shotsOf } from './capturedParts';
import { useInspectionPhotos } from './useInspectionPhotos';

const shot = { id: 'front', kind: 'wide' } as const;
const photoOf = (name: string) => ({ uri: `file:///${name}`, name, type: 'image/jpeg', width: 4, height: 3 });
const photo = photoOf('front.jpg');
const UPLOAD_CALL = { path: '/api/driver/vehicle-inspect/:id', method: 'POST' };
const countDeletions = async () => (await world.calls()).filter(({ method }) => method === 'DELETE').length;

test.each([
  ['is deleted from the server after the upload', 'minjun', 1],
  ['stays there if another user has signed in by then', 'seoyeon', 0],
])('a photo that the user removes during its upload %s', async (_, accountName, count) => {
  await world.signIn();
  state.set(PROCEEDING_INSPECT_ID, '7');
  const { result } = renderHook(() => useInspectionPhotos(withMainParts(({ id }) => id === 'front')));
  const body = { imageUrl: '/uploads/front.jpg' };
  await world.next({ ...UPLOAD_CALL, hang: true, body });
  await act(async () => result.current.addPhoto(shot, photo));
  await act(async () => result.current.removePhoto(shot));
  await world.signIn(accountName);
  await act(() => world.release());
  await waitForQueries();
  expect(await countDeletions()).toBe(count);
});

test('when a photo is taken again during its upload, the new one counts and the old one is deleted', async () => {
  await world.signIn();
  state.set(PROCEEDING_INSPECT_ID, '7');
  const { result } = renderHook(() => useInspectionPhotos(withMainParts(({ id }) => id === 'front')));
  const uploadedUrl = () => result.current.parts[0]?.uploadedMainPicturePath;
  await world.next({ ...UPLOAD_CALL, hang: true, body: { imageUrl: '/uploads/first.jpg' } });
  await world.next({ ...UPLOAD_CALL, body: { imageUrl: '/uploads/second.jpg' } });
  await act(async () => result.current.addPhoto(shot, photo));
  await act(async () => result.current.addPhoto(shot, photoOf('again.jpg')));
  // The second upload does not wait for the first.
  await waitFor(() => expect(uploadedUrl()).toBe('/uploads/second.jpg'));
  await act(() => world.release());
  await waitForQueries();
  expect([uploadedUrl(), await countDeletions()]).toEqual(['/uploads/second.jpg', 1]);
});

test('only two photos are sent at a time; a photo that is removed while it waits for its turn is not sent', async () => {
  await world.signIn();
  state.set(PROCEEDING_INSPECT_ID, '7');
  const upload = jest.spyOn(photos, 'uploadPart');
  const { result } = renderHook(() => useInspectionPhotos(withMainParts(({ id }) => id === 'front')));
  await world.next({ ...UPLOAD_CALL, hang: true, times: 2, body: { imageUrl: '/uploads/a.jpg' } });
  await world.next({ ...UPLOAD_CALL, body: { imageUrl: '/uploads/b.jpg' } });
  // Four photos: the front, its close-up, and the parts on its right and left.
  const shots = shotsOf(result.current.parts);
  for (const nextShot of shots)
    await act(async () => result.current.addPhoto(nextShot, photoOf(`${nextShot.id}-${nextShot.kind}.jpg`)));
  await act(async () => result.current.removePhoto(shots[2] as Shot));
  expect(upload).toHaveBeenCalledTimes(2);
  // An upload seems to hang, and the user removes its photo: the next one is sent at once.
  await act(async () => result.current.removePhoto(shots[0] as Shot));
  await waitFor(() => expect(result.current.parts.at(-1)?.uploadedMainPicturePath).toBe('/uploads/b.jpg'));
  expect(upload).toHaveBeenCalledTimes(3);
  await act(() => world.release());
  upload.mockRestore();
});

test.each([
  ['is sent again when the service is back', false, '/uploads/front.jpg'],
  ['is not sent again if the user has left by then', true, undefined],
])('a photo that could not be sent in an outage %s', async (_, hasLeft, uploadedUrl) => {
  await world.signIn();
  state.set(PROCEEDING_INSPECT_ID, '7');
  const upload = jest.spyOn(photos, 'uploadPart');
  const { result, unmount } = renderHook(() => useInspectionPhotos(withMainParts(({ id }) => id === 'front')));
  await world.next({ ...UPLOAD_CALL, drop: true });
  await world.next({ ...UPLOAD_CALL, body: { imageUrl: '/uploads/front.jpg' } });
  await act(async () => result.current.addPhoto(shot, photo));
  await waitFor(() => expect(result.current.hasFailed(shot)).toBe(true));
  if (hasLeft) unmount();
  const [pendingRetry] = pendingRetries;
  pendingRetries.clear();
  await act(async () => pendingRetry?.retry());
  await waitForQueries();
  expect(result.current.parts[0]?.uploadedMainPicturePath).toBe(uploadedUrl);
  expect(upload).toHaveBeenCalledTimes(hasLeft ? 1 : 2);
  // The service expects "image/jpg", not "image/jpeg".
  expect(upload).toHaveBeenLastCalledWith(expect.objectContaining({ name: 'front.jpg', type: 'image/jpg' }));
  upload.mockRestore();
});
