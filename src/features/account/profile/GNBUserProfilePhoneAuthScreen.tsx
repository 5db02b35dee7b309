import type { PhoneAuthResult } from '@/core/deviceEvents';
import { customEvents, deviceEvents } from '@/core/deviceEvents';
import type { ScreenProps } from '@/core/navigation';
import { CommonPhoneAuth } from '../identity/CommonPhoneAuth';

/** Another identity check. Its result goes to the profile screen below. */
export default function GNBUserProfilePhoneAuthScreen({ navigation }: ScreenProps<'GNBUserProfilePhoneAuth'>) {
  const returnResult = (person: PhoneAuthResult) => {
    deviceEvents[customEvents.MODIFY_USER_PROFILE_PHONE].emit(person);
    navigation.goBack();
  };
  return <CommonPhoneAuth onPostAuthData={returnResult} />;
}
