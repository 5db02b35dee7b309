import type { Address, Job, UserProfile } from '@/api/rest/account.types';
import type { GenderCode } from '@/api/rest/auth.types';
import { addHyphenToPhoneNumber } from '@/core/format';

export type ProfileEditForm = {
  address: Address;
  job?: Job;
  /** Digits. */
  drivingYears: string;
  phone: string;
  /** YYYY-MM-DD */
  birthday?: string;
  gender?: GenderCode;
};

export const formOf = ({ address, job, drivingPeriod, phone, birthday, gender }: UserProfile): ProfileEditForm => ({
  address: {
    address: address?.address ?? '',
    detailAddress: address?.detailAddress ?? '',
    postcode: address?.postcode ?? '',
    city: address?.city ?? '',
  },
  job: job ?? undefined,
  drivingYears: String(drivingPeriod ?? ''),
  phone: addHyphenToPhoneNumber(phone ?? ''),
  birthday: birthday ?? undefined,
  gender: gender ?? undefined,
});

/**
 * The values that the user can choose or type. Only these count as changes: postcode and city come with the address,
 * birthday and gender with the identity check of the phone number.
 */
const editableValues = ({ address, job, drivingYears, phone }: ProfileEditForm) =>
  [address.address, address.detailAddress, job?.jobId, drivingYears, phone] as const;

export function isFormChanged(form: ProfileEditForm, profile: UserProfile) {
  const storedValues = editableValues(formOf(profile));
  return editableValues(form).some((value, index) => value !== storedValues[index]);
}
