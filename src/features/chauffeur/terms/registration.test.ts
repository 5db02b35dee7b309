import { act, renderHook, waitFor } from '@testing-library/react-native';
import { withQueryClient } from '../../../../test/withQueryClient';
import { world } from '../../../../test/world';
import { useDrivingAgentAuthData, useDrivingAgentCallStatus } from '../account';
import { useRegisterCurrentUser } from './registration';

test('what the screens ask for after the registration has its key, however slowly the server answers', async () => {
  await world.signIn('yejun');
  const { result } = renderHook(
    () => ({
      auth: useDrivingAgentAuthData(),
      status: useDrivingAgentCallStatus(),
      register: useRegisterCurrentUser(),
    }),
    withQueryClient,
  );
  const agreements = ['DA_SERVICE', 'DA_PRIVACY', 'DA_LOCATION'].map((id) => ({ id, status: true }));
  await waitFor(() => expect(result.current.auth.isSuccess).toBe(true));
  await world.next({ path: '/api/platform/v2/driving-agent/auth', hang: true });
  await act(async () => void result.current.register(agreements, {}));
  await waitFor(() => expect(result.current.status.isFetched).toBe(true));
  expect(result.current.status.error).toBeNull();
  await world.release();
});
