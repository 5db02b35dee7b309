import type { Address, Job, ProfileParts } from '@/api/rest/account.types';
import type { GenderCode } from '@/api/rest/auth.types';
import { photos } from '@/platform/photos';
import type { PickedPhoto } from '@/platform/photos.types';

/** What a screen may change of the profile. An empty value leaves the stored one as it is. */
export type ProfileUpdateForm = {
  address?: Partial<Address>;
  /** Digits. */
  drivingYears?: string;
  job?: Job;
  phone?: string;
  birthday?: string;
  gender?: GenderCode;
  /** Only then a picture is sent: the default one by its address, or the picked one. */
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

export async function profileParts(form: ProfileUpdateForm): Promise<ProfileParts> {
  const { address = {}, drivingYears, job, phone, birthday, gender } = form;
  return {
    'address[address]': address.address || undefined,
    'address[city]': address.city || undefined,
    'address[detailAddress]': address.detailAddress || undefined,
    'address[postcode]': address.postcode || undefined,
    drivingPeriod: drivingYears || undefined,
    jobId: job && String(job.jobId),
    phone: phone || undefined,
    birthday: birthday || undefined,
    gender: gender || undefined,
    ...(await picture(form)),
  };
}
