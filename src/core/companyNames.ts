import { leaseRentCompanies } from './constants/leaseRentCompanies';

/** Phone keyboards hide "㈜": people type "(주)" or "주식회사", with and without spaces. */
const comparable = (name: string) => name.replace(/\s/g, '').replace(/\(주\)|주식회사/g, '㈜');
const withoutForm = (name: string) => comparable(name).replaceAll('㈜', '');

/** The rental and lease companies whose name has the typed text in it, or differs only in where "㈜" stands. */
export function suggestCompanies(text: string) {
  const typedName = withoutForm(text);
  return leaseRentCompanies.filter(
    (name) => comparable(name).includes(comparable(text)) || (typedName !== '' && withoutForm(name) === typedName),
  );
}
