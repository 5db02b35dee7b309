import type { ChosenOption } from '../routes';
import { FULL_OPTION_ITEM, NO_OPTION_ITEM, tapOption } from './optionRules';

const named = (name: string) => ({ option_id: name.charCodeAt(0), option_name: name });

type Rules = { not?: string; needs?: string; neededBy?: string };
const listed = (names?: string) => (names ? [...names].map(named) : null);
const option = (name: string, { not, needs, neededBy }: Rules = {}): ChosenOption => ({
  ...named(name),
  option_price: 100,
  excluded_option_list: listed(not),
  required_option_list: listed(needs),
  parent_option_list: listed(neededBy),
});

/** C needs R, D needs R or S; A and B rule each other out, E rules out A and B; F rules out A and needs R. */
const offered = [
  option('A', { not: 'BEF' }),
  option('B', { not: 'AE' }),
  option('C', { needs: 'R' }),
  option('D', { needs: 'RS' }),
  option('E', { not: 'BA' }),
  option('F', { not: 'A', needs: 'R' }),
  option('R', { neededBy: 'CDF' }),
  option('S', { neededBy: 'D' }),
];
const all: Record<string, ChosenOption> = {
  ...Object.fromEntries(offered.map((one) => [one.option_name, one])),
  '-': NO_OPTION_ITEM,
  '*': FULL_OPTION_ITEM,
};
const find = (name: string) => all[name] as ChosenOption;
const letters = (options: readonly { option_name: string }[]) =>
  options.map(({ option_name }) => Object.keys(all).find((name) => all[name]?.option_name === option_name)).join('');

test.each([
  ['a second tap removes “옵션 없음”', '-', '-', '', ''],
  ['“풀옵션” replaces everything', 'AC', '*', '*', ''],
  ['an option replaces “풀옵션”', '*', 'A', 'A', ''],
  ['a needed option is added', '-', 'C', 'CR', '필수 옵션 선택 안내 R'],
  ['of several needed options the first is added, and the note names all', 'A', 'D', 'ADR', '필수 옵션 선택 안내 RS'],
  ['one needed option is enough', 'S', 'D', 'SD', ''],
  ['an excluded option is removed', 'CRA', 'B', 'CRB', '중복 옵션 제외 안내 A'],
  ['the note names excluded options in the order of the rule', 'ARB', 'E', 'RE', '중복 옵션 제외 안내 BA'],
  ['an option that excludes another one does not add what it needs', 'A', 'F', 'F', '중복 옵션 제외 안내 A'],
  ['an option that is chosen beside one that it excludes stays', 'ABS', 'A', 'SA', '중복 옵션 제외 안내 B'],
  ['options that need the removed one are removed too', 'CRDA', 'R', 'A', '필수 옵션 제외 안내 CD'],
  ['the last option can be removed', 'A', 'A', '', ''],
])('%s: from "%s" a tap on "%s" leads to "%s"', (_, before, tapped, after, told) => {
  const { chosen, note } = tapOption([...before].map(find), find(tapped), offered);
  expect(letters(chosen)).toBe(after);
  expect(note ? `${note.title} ${letters(note.optionList)}` : '').toBe(told);
  // An option that is added by a rule has its price.
  expect(chosen.filter(({ option_id }) => option_id > 0).every(({ option_price }) => option_price === 100)).toBe(true);
});
