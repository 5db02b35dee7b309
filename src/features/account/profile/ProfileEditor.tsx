import { useRoute } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import type { UserProfile } from '@/api/rest/account.types';
import { useWrite } from '@/api/useWrite';
import { dayjs } from '@/core/date';
import { push, type ScreenProps } from '@/core/navigation';
import { useIsOnTop } from '@/core/useScreenStatus';
import { useUnsavedInput } from '@/core/useUnsavedInput';
import { GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { KVBaseModal } from '@/design-system/KVBaseModal';
import { KVDivider } from '@/design-system/KVDivider';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { useBackKey } from '@/design-system/overlay/useBackKey';
import { PermissionNotice } from '@/design-system/PermissionNotice';
import { PhotoSourceSheet } from '@/design-system/PhotoSourceSheet';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { useFieldLock } from '@/design-system/useFormLock';
import { JobBottomSheet } from '../job/JobBottomSheet';
import { accountWrites } from '../session/accountWrites';
import { AddressBottomSheet } from './AddressBottomSheet';
import { GNBEditUserProfile } from './GNBEditUserProfile';
import { GNBUserProfileSaveButton } from './GNBUserProfileSaveButton';
import { OptionalUserInfo } from './OptionalUserInfo';
import { formOf } from './profileForm';
import { useProfileForm } from './useProfileForm';
import { useProfileImage } from './useProfileImage';

type Props = { profile: UserProfile; navigation: ScreenProps<'GNBUserProfile'>['navigation'] };

/** The profile's form, and the header's button that saves it. */
export function ProfileEditor({ profile, navigation }: Props) {
  const { write: updateUserProfile, isWriting: isSaving } = useWrite(accountWrites.updateUserProfile);
  const { form, isChanged, ...fieldChangers } = useProfileForm(profile);
  const { image, changeImage, notice } = useProfileImage(profile.profileImageUrl ?? '');
  const [hasFailed, setHasFailed] = useState(false);
  const imageSheet = useBottomSheet();
  const addressSheet = useBottomSheet();
  const jobSheet = useBottomSheet();

  const save = () =>
    updateUserProfile(
      { ...form, ...image },
      { onSuccess: () => navigation.goBack(), onError: () => setHasFailed(true) },
    );
  const latestSave = useRef(save);
  latestSave.current = save;
  const isActive = isChanged || image.isModified;

  // Who has just verified a number does not expect to have to save it too.
  const hasNewNumber = form.phone !== formOf(profile).phone;
  const mustAsk = hasNewNumber && !isSaving;
  const askToSaveNumber = useCallback(
    () =>
      GlobalBaseModal.open({
        title: '휴대폰 번호를 저장하지 않고 나갈까요?',
        cancelTitle: '나가기',
        onCancelPress: navigation.goBack,
        confirmTitle: '저장하기',
        onConfirmPress: () => latestSave.current(),
      }),
    [navigation],
  );
  useUnsavedInput(useRoute().key, hasNewNumber);
  useBackKey({ isActive: useIsOnTop() && mustAsk, onBack: askToSaveNumber });

  useLayoutEffect(() => {
    const saveButton = (
      <GNBUserProfileSaveButton isActive={isActive} isSaving={isSaving} onPress={() => latestSave.current()} />
    );
    navigation.setOptions({
      gestureEnabled: !mustAsk,
      header: (props) => (
        <KVNavigationHeader
          {...props}
          onGoBackPress={mustAsk ? askToSaveNumber : undefined}
          rightComponent={saveButton}
        />
      ),
    });
  }, [navigation, isActive, isSaving, mustAsk, askToSaveNumber]);

  return (
    <View style={useFieldLock(isSaving)}>
      <GNBEditUserProfile
        userProfileImg={image.imageUrl}
        userData={{
          name: profile.accountNm ?? '',
          account: profile.mail ?? '',
          phoneNumber: form.phone,
          birth: form.birthday ? dayjs(form.birthday).format('YYYY년 MM월 DD일') : '',
        }}
        onChangeUserProfileImage={imageSheet.openSheet}
        onChangePhoneNumber={() => push('GNBUserProfilePhoneAuth')}
      />
      <KVDivider size={8} />
      <OptionalUserInfo
        optionalInfo={form}
        onAddRoadAddress={addressSheet.openSheet}
        onSubAddressChange={fieldChangers.changeDetailAddress}
        onAddJob={jobSheet.openSheet}
        onDrivingYearsChange={fieldChangers.changeDrivingYears}
      />
      <PhotoSourceSheet visible={imageSheet.isVisible} onClose={imageSheet.closeSheet} onPress={changeImage} />
      <AddressBottomSheet
        visible={addressSheet.isVisible}
        onClose={addressSheet.closeSheet}
        onPress={(address) => {
          fieldChangers.changeRoadAddress(address);
          addressSheet.closeSheet();
        }}
      />
      <JobBottomSheet
        visible={jobSheet.isVisible}
        selected={form.job}
        onClose={jobSheet.closeSheet}
        onPress={(job) => {
          fieldChangers.changeJob(job);
          jobSheet.closeSheet();
        }}
      />
      <PermissionNotice {...notice} />
      <KVBaseModal
        visible={hasFailed}
        title="프로필 수정 실패"
        desc={'프로필 수정에 실패했습니다\n다시 시도해주세요'}
        confirmTitle="확인"
        onConfirmPress={() => setHasFailed(false)}
      />
    </View>
  );
}
