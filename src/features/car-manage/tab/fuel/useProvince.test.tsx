import { act, renderHook, waitFor } from '@testing-library/react-native';
import { permissions } from '@/platform/permissions';
import { position } from '@/platform/position';
import { withQueryClient } from '../../../../../test/withQueryClient';
import { useProvince } from './useProvince';

test('Android may ask to switch the location service on after a tap, but not because the tab has opened', async () => {
  jest.spyOn(position, 'recent').mockResolvedValue(null);
  const readPosition = jest.spyOn(position, 'current').mockResolvedValue(null);
  jest.spyOn(permissions, 'check').mockResolvedValue('granted');
  jest.spyOn(permissions, 'request').mockResolvedValue('granted');
  const { result } = renderHook(useProvince, withQueryClient);
  await waitFor(() => expect(readPosition.mock.calls).toEqual([[{ isQuiet: true }]]));
  await act(() => result.current.askForPermission());
  expect(readPosition).toHaveBeenLastCalledWith({ isQuiet: false });
});
