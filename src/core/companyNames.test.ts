import { suggestCompanies } from './companyNames';

test.each([
  ['현대캐피탈(주)', ['현대캐피탈㈜']],
  ['(주)현대캐피탈', ['현대캐피탈㈜']],
  ['현대 캐피', ['현대캐피탈㈜']],
  ['없는회사', []],
])('"%s" suggests %j', (text, names) => {
  expect(suggestCompanies(text)).toEqual(names);
});
