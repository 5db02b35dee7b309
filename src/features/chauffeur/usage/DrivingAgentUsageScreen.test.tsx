import { waitFor } from '@testing-library/react-native';
import { createScreenOpener } from '../../../../test/createScreenOpener';
import { world } from '../../../../test/world';
import { getAuthData } from '../account';
import { drivingAgentApi } from '../drivingAgentApi';
import { chauffeurScreens } from '../screens';

const open = createScreenOpener({ DrivingAgentUsage: chauffeurScreens.DrivingAgentUsage });

test('the calls of a user who has agreed to the terms on another phone meanwhile load too', async () => {
  await world.signIn('yejun');
  await getAuthData();
  const termsAgree = 'DA_SERVICE/Y,DA_PRIVACY/Y,DA_LOCATION/Y,';
  await drivingAgentApi.postDrivingAgentRegisterUser({ phoneNumber: '010-4821-9034', termsAgree });
  await open('DrivingAgentUsage');
  await waitFor(async () =>
    expect((await world.calls()).map(({ path }) => path)).toContain('/api/platform/v2/driving-agent/calls'),
  );
});
