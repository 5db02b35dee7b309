import { registeredOwner, suggestCompanies } from './companyNames';

test.each([
  ['현대캐피탈(주)', '현대캐피탈㈜'],
  ['현대 캐피탈 주식회사', '현대캐피탈㈜'],
  // Both are in the list.
  ['케이렌트카㈜', '케이렌트카㈜'],
  ['케이렌트카(주)', '케이렌트카(주)'],
  // Two companies: what stands first tells them apart.
  ['(주)선우렌트카', '㈜선우렌트카'],
  ['선우렌트카 (주)', '선우렌트카㈜'],
  ['김민준 ', '김민준'],
  ['주식회사 우리 회사', '주식회사 우리 회사'],
])('the owner "%s" is looked up as "%s"', (text, owner) => {
  expect(registeredOwner(text)).toBe(owner);
});

test.each([
  ['현대캐피탈(주)', ['현대캐피탈㈜']],
  ['(주)현대캐피탈', ['현대캐피탈㈜']],
  ['현대 캐피', ['현대캐피탈㈜']],
  ['없는회사', []],
])('"%s" suggests %j', (text, names) => {
  expect(suggestCompanies(text)).toEqual(names);
});
