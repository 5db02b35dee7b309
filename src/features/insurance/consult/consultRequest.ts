import type { InsuranceConsultBody } from '@/api/rest/driver.types';
import { now } from '@/core/clock';
import { dayjs } from '@/core/date';

type Applicant = { name: string; phone: string; carNumber: string; memo?: string };

/** A stored number may have no hyphens. */
const phoneGroupsOf = (phone: string) =>
  (phone.includes('-') ? null : /^(\d{3})(\d{3,4})(\d{4})$/.exec(phone))?.slice(1) ?? phone.split('-');

/** The request for a call by the partner's consultant. */
export function consultBody({ name, phone, carNumber, memo }: Applicant): InsuranceConsultBody {
  const [phone1 = '', phone2 = '', phone3 = ''] = phoneGroupsOf(phone);
  return {
    car_num: carNumber,
    phone1,
    phone2,
    phone3,
    name,
    ...(memo !== undefined && { memo }),
    start_date: dayjs(now()).format('YYYY-MM-DD'),
  };
}
