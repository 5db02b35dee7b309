import { useEffect, useState } from 'react';
import type { Address, Job, UserProfile } from '@/api/rest/account.types';
import type { RoadAddress } from '@/api/rest/roadAddress.types';
import { customEvents, deviceEvents } from '@/core/deviceEvents';
import { verifiedPerson } from '../identity/verifiedPerson';
import { formOf, isFormChanged, type ProfileEditForm } from './profileForm';

type Changes = Partial<Omit<ProfileEditForm, 'address'>> & { address?: Partial<Address> };

/** The fields of the profile's form. Those that the user has not changed follow the stored profile. */
export function useProfileForm(profile: UserProfile) {
  const [changes, setChanges] = useState<Changes>({});
  const change = (newChanges: Changes) =>
    setChanges((previous) => ({
      ...previous,
      ...newChanges,
      address: { ...previous.address, ...newChanges.address },
    }));
  const storedForm = formOf(profile);
  const form: ProfileEditForm = { ...storedForm, ...changes, address: { ...storedForm.address, ...changes.address } };

  useEffect(
    () =>
      deviceEvents[customEvents.MODIFY_USER_PROFILE_PHONE].on((person) =>
        setChanges((previous) => ({ ...previous, ...verifiedPerson(person) })),
      ),
    [],
  );

  return {
    form,
    isChanged: isFormChanged(form, profile),
    changeRoadAddress: ({ roadAddr, zipNo, sggNm }: RoadAddress) => {
      // The city of Sejong (세종) has no wards. An empty text would leave the ward of the old address stored.
      const city = sggNm || roadAddr.replace(/ .*/, '');
      change({ address: { address: roadAddr, postcode: zipNo, city } });
    },
    changeDetailAddress: (detailAddress: string) => change({ address: { detailAddress } }),
    changeJob: (job: Job) => change({ job }),
    changeDrivingYears: (drivingYears: string) => change({ drivingYears }),
  };
}
