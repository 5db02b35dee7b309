import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { insurersQuery } from '@/api/queries/insurers';
import type { InsuranceCompany } from '@/api/rest/driver.types';
import { type CalendarDate, handleFormattedServerDateToFrontDate, useTodayDate } from '@/core/calendarDate';

type InitialValues = { insurerId?: number | null; day?: string | null; digit?: string };

export type PolicyForm = {
  insurer?: InsuranceCompany;
  date: CalendarDate;
  /** The digit after the birth date in the user's resident number. */
  digit: string;
};

/** The fields of a policy. The initial values fill those that the user has not changed, also when they arrive late. */
export function usePolicyForm({ insurerId, day, digit = '' }: InitialValues) {
  const { data: insurers } = useQuery(insurersQuery);
  const today = useTodayDate();
  const [edits, setEdits] = useState<Partial<PolicyForm>>({});
  // A new object for the same day would turn an open calendar back to its month.
  const date = useMemo(() => (day ? handleFormattedServerDateToFrontDate(day) : today), [day, today]);
  const insurer = insurers?.find(({ insuranceCompanyId }) => insuranceCompanyId === insurerId);
  const form: PolicyForm = { insurer, date, digit, ...edits };
  const changeForm = (changes: Partial<PolicyForm>) => setEdits((previousEdits) => ({ ...previousEdits, ...changes }));
  return { form, edits, changeForm };
}
