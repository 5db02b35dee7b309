import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { insurersQuery } from '@/api/queries/insurers';
import type { InsuranceCompany } from '@/api/rest/driver.types';
import { type CalendarDate, handleFormattedServerDateToFrontDate, useTodayDate } from '@/core/calendarDate';

type Known = { insurerId?: number | null; day?: string | null; digit?: string };

export type PolicyForm = {
  insurer?: InsuranceCompany;
  date: CalendarDate;
  /** What follows the birth date in the resident number. */
  digit: string;
};

/** An insurer and a day. What is known fills the fields that nobody has touched, whenever it arrives. */
export function usePolicyForm({ insurerId, day, digit = '' }: Known) {
  const { data: insurers } = useQuery(insurersQuery);
  const today = useTodayDate();
  const [chosen, setChosen] = useState<Partial<PolicyForm>>({});
  const date = useMemo(() => (day ? handleFormattedServerDateToFrontDate(day) : today), [day, today]);
  const insurer = insurers?.find(({ insuranceCompanyId }) => insuranceCompanyId === insurerId);
  const form: PolicyForm = { insurer, date, digit, ...chosen };
  const change = (changes: Partial<PolicyForm>) => setChosen((before) => ({ ...before, ...changes }));
  return { form, chosen, change };
}
