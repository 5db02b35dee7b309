import { StackActions } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useWrite } from '@/api/useWrite';
import type { PhoneAuthResult } from '@/core/deviceEvents';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import type { ScreenProps } from '@/core/navigation';
import { KVBaseModal } from '@/design-system/KVBaseModal';
import { KVLoadingModal } from '@/design-system/KVLoadingModal';
import { resetRoutesToTop } from '@/gates/resets';
import { accountWrites } from '../session/accountWrites';
import { CommonPhoneAuth } from './CommonPhoneAuth';
import { verifiedPerson } from './verifiedPerson';

/** Some partners' pages need a birthday and a phone. A user without them verifies their identity first. */
export default function UserPhoneAuthScreen({ navigation, route }: ScreenProps<'UserPhoneAuth'>) {
  const linkItem = route.params?.linkItem;
  const { write: updateUserProfile, isWriting } = useWrite(accountWrites.updateUserProfile);
  const [hasReadNotice, setReadNotice] = useState(false);
  const [attempt, setAttempt] = useState(0);
  useEffect(() => {
    if (hasReadNotice) navigation.setOptions({ headerShown: true, title: '' });
  }, [hasReadNotice, navigation]);

  const saveAndContinue = async (person: PhoneAuthResult) => {
    await updateUserProfile(verifiedPerson(person), {
      onSuccess: () =>
        linkItem ? navigation.dispatch(StackActions.replace('OutLinkService', { linkItem })) : resetRoutesToTop(),
      onError: () => {
        resetRoutesToTop();
        dialogHost.open(DEFAULT_NETWORK_ERROR_PARAM);
      },
    });
    // Still here: the session has run out. After the sign-in the check begins anew.
    setAttempt((previousAttempt) => previousAttempt + 1);
  };
  return (
    <>
      <CommonPhoneAuth key={attempt} onPostAuthData={saveAndContinue} />
      <KVLoadingModal visible={isWriting} />
      <KVBaseModal
        visible={!hasReadNotice}
        isWhiteBackground
        title={'본인인증이 필요한 서비스입니다.\n인증을 진행해주세요.'}
        confirmTitle="확인"
        onConfirmPress={() => setReadNotice(true)}
      />
    </>
  );
}
