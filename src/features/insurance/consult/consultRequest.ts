import type { InsuranceConsultBody } from '@/api/rest/driver.types';
import { now } from '@/core/clock';
import { dayjs } from '@/core/date';

type Applicant = { name: string; phone: string; carNumber: string; memo?: string };

/** The request for a call by the partner's consultant. */
export function consultBody({ name, phone, carNumber, memo }: Applicant): InsuranceConsultBody {
  const [phone1 = '', phone2 = '', phone3 = ''] = phone.split('-');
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
