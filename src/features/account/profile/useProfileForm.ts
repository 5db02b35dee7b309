import { useEffect, useState } from 'react';
import type { Job, UserProfile } from '@/api/rest/account.types';
import type { RoadAddress } from '@/api/rest/roadAddress.types';
import { customEvents, deviceEvents } from '@/core/deviceEvents';
import { verifiedPerson } from '../identity/verifiedPerson';
import { formOf, isFormChanged, type ProfileEditForm } from './profileForm';

/** The fields of the profile's form, filled from the profile as it is when the screen opens. */
export function useProfileForm(profile: UserProfile) {
  const [form, setForm] = useState(() => formOf(profile));
  const change = (changes: Partial<ProfileEditForm>) => setForm((before) => ({ ...before, ...changes }));
  const changeAddress = (changes: Partial<ProfileEditForm['address']>) =>
    setForm((before) => ({ ...before, address: { ...before.address, ...changes } }));

  useEffect(
    () =>
      deviceEvents.on(customEvents.MODIFY_USER_PROFILE_PHONE, (person) =>
        setForm((before) => ({ ...before, ...verifiedPerson(person) })),
      ),
    [],
  );

  return {
    form,
    isChanged: isFormChanged(form, profile),
    changeRoadAddress: ({ roadAddr, zipNo, sggNm }: RoadAddress) =>
      changeAddress({ address: roadAddr, postcode: zipNo, city: sggNm }),
    changeDetailAddress: (detailAddress: string) => changeAddress({ detailAddress }),
    changeJob: (job: Job) => change({ job }),
    changeDrivingYears: (drivingYears: string) => change({ drivingYears }),
  };
}
