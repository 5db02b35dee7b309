import type { Address, Job, ProfileParts, UserProfile } from '@/api/rest/account.types';
import type { GenderCode } from '@/api/rest/auth.types';
import { photos } from '@/platform/photos';
import type { PickedPhoto } from '@/platform/photos.types';

/** The changes of a profile. Empty fields leave the stored value, except those that the user has emptied. */
export type ProfileUpdateForm = {
  address?: Partial<Address>;
  /** Digits. */
  drivingYears?: string;
  job?: Job;
  phone?: string;
  birthday?: string;
  gender?: GenderCode;
  /** On: the picture is sent, the default one by its address or the picked one. */
  isModified?: boolean;
  isDefaultImage?: boolean;
  imageUrl?: string;
  imageResponse?: PickedPhoto;
};

async function picture(form: ProfileUpdateForm): Promise<ProfileParts> {
  if (!form.isModified) return {};
  if (form.isDefaultImage) return { profileImageUrl: form.imageUrl ?? '' };
  return form.imageResponse ? { imageToUpload: await photos.uploadPart(form.imageResponse) } : {};
}

/** A field that can be emptied. An empty text removes the stored value; undefined leaves it as it is. */
const emptiable = (typed?: string, stored?: string | number | null) =>
  typed || (typed === '' && (stored || stored === 0) ? '' : undefined);

/** The form in which the server takes a change of the `stored` profile. */
export async function profileParts(form: ProfileUpdateForm, stored?: UserProfile): Promise<ProfileParts> {
  const { address = {}, drivingYears, job, phone, birthday, gender } = form;
  return {
    'address[address]': address.address || undefined,
    'address[city]': address.city || undefined,
    'address[detailAddress]': emptiable(address.detailAddress, stored?.address?.detailAddress),
    'address[postcode]': address.postcode || undefined,
    drivingPeriod: emptiable(drivingYears, stored?.drivingPeriod),
    // For a user without a job the server may have sent a job without an id.
    jobId: job?.jobId?.toString(),
    phone: phone || undefined,
    birthday: birthday || undefined,
    gender: gender || undefined,
    ...(await picture(form)),
  };
}
