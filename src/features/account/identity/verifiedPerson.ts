import type { GenderCode } from '@/api/rest/auth.types';
import { GENDER_PRESENTER } from '@/core/constants/codes';
import { dayjs } from '@/core/date';
import type { PhoneAuthResult } from '@/core/deviceEvents';
import { addHyphenToPhoneNumber } from '@/core/format';

/** Converts the result of an identity check to the profile's fields and formats. */
export const verifiedPerson = ({ mobile_no, birthdate, gender }: PhoneAuthResult) => ({
  phone: addHyphenToPhoneNumber(mobile_no),
  birthday: dayjs(birthdate).format('YYYY-MM-DD'),
  gender: GENDER_PRESENTER[Number.parseInt(gender, 10)] as GenderCode | undefined,
});
