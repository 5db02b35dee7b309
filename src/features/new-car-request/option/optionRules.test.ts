import type { OptionItem } from '../routes';
import { FULL_OPTION_ITEM, NO_OPTION_ITEM, tapOption } from './optionRules';

// Each option has one letter as its name; "-" stands for "옵션 없음" and "*" for "풀옵션".
const optionName = (letter: string) => ({ option_id: letter.charCodeAt(0), option_name: letter });

type Rules = { excludes?: string; needs?: string; neededBy?: string };
/** A rule. The server may leave out the names in it. */
const ruleFor = (letters?: string) =>
  letters ? [...letters].map((letter) => ({ ...optionName(letter), option_name: '' })) : null;
const option = (letter: string, { excludes, needs, neededBy }: Rules): OptionItem => ({
  ...optionName(letter),
  option_price: 100,
  excluded_option_list: ruleFor(excludes),
  required_option_list: ruleFor(needs),
  parent_option_list: ruleFor(neededBy),
});

const allOptions = [
  option('A', { excludes: 'BEF' }),
  option('B', { excludes: 'AE' }),
  option('C', { needs: 'R' }),
  // One of the two is enough.
  option('D', { needs: 'RS' }),
  option('E', { excludes: 'BA' }),
  option('F', { excludes: 'A', needs: 'R' }),
  option('R', { neededBy: 'CDF' }),
  option('S', { neededBy: 'D' }),
];
const optionOfLetter: Record<string, OptionItem> = {
  ...Object.fromEntries(allOptions.map((item) => [item.option_name, item])),
  '-': NO_OPTION_ITEM,
  '*': FULL_OPTION_ITEM,
};
const findOption = (letter: string) => optionOfLetter[letter] as OptionItem;
const lettersOf = (options: readonly { option_name: string }[]) =>
  options
    .map(({ option_name }) =>
      Object.keys(optionOfLetter).find((letter) => findOption(letter).option_name === option_name),
    )
    .join('');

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
  ['of two selected options that exclude each other, the tapped one stays', 'ABS', 'A', 'SA', '중복 옵션 제외 안내 B'],
  ['options that need the removed one are removed too', 'CRDA', 'R', 'A', '필수 옵션 제외 안내 CD'],
  ['the last option can be removed', 'A', 'A', '', ''],
])('%s: from "%s" a tap on "%s" leads to "%s"', (_, lettersBefore, tappedLetter, lettersAfter, noteText) => {
  const { selectedOptions, note } = tapOption([...lettersBefore].map(findOption), findOption(tappedLetter), allOptions);
  expect(lettersOf(selectedOptions)).toBe(lettersAfter);
  expect(note ? `${note.title} ${lettersOf(note.optionList)}` : '').toBe(noteText);
  // Rules name options without their prices: an added one must have the price from `allOptions`.
  const realOptions = selectedOptions.filter(({ option_id }) => option_id > 0);
  expect(realOptions.every(({ option_price }) => option_price === 100)).toBe(true);
});
