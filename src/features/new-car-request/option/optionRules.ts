import { FULL_OPTION } from '../price/carPrice';
import type { OptionItem } from '../routes';

export const NO_OPTION_ITEM: OptionItem = { option_id: -1, option_name: '옵션 없음', option_price: 0 };
export const FULL_OPTION_ITEM: OptionItem = { option_id: -2, option_name: FULL_OPTION };

/** An option as the rules of another one name it. */
type OptionName = Pick<OptionItem, 'option_id' | 'option_name'>;

/** The texts that tell which options a tap has changed besides the tapped one. */
export type OptionNote = {
  title: string;
  openingDesc?: string;
  optionList: readonly OptionName[];
  closingDesc: string;
};

/** "옵션 없음" and "풀옵션". */
const isNoneOrAll = ({ option_id }: OptionName) => option_id < 0;
const includes = (options: readonly OptionName[], option: OptionName) =>
  options.some(({ option_id }) => option_id === option.option_id);

type Selection = { selectedOptions: OptionItem[]; note?: OptionNote };

/** The options with which the step begins: those of the last visit, if they belong to the same grade. */
export function optionsFor(car: { isSameModel: boolean; isSameGrade: boolean }, last?: OptionItem[]): Selection {
  if (last && car.isSameGrade) return { selectedOptions: last };
  if (!last?.length || !car.isSameModel) return { selectedOptions: [NO_OPTION_ITEM] };
  // Every grade has "옵션 없음" and "풀옵션".
  if (last.every(isNoneOrAll)) return { selectedOptions: last };
  return {
    selectedOptions: [NO_OPTION_ITEM],
    note: { title: '옵션 제외 안내', optionList: last, closingDesc: '옵션은 세부모델이 바뀌어 제외되었습니다' },
  };
}

/**
 * The selected options after a tap on one. "옵션 없음" and "풀옵션" are only selected alone. Options that the tapped one
 * excludes are removed. If it needs one of several options and none is selected, the first of them is added, though the
 * note names them all. When the tapped option is removed itself, those that need it are removed too. Only the tapped
 * option's own rules count. `allOptions`: the options of the car with their names and prices. The rules have no prices
 * and may lack names.
 */
export function tapOption(
  selectedOptions: readonly OptionItem[],
  tappedOption: OptionItem,
  allOptions: readonly OptionItem[] = [],
): Selection {
  const isSelected = (option: OptionName) => includes(selectedOptions, option);
  if (isNoneOrAll(tappedOption)) return { selectedOptions: isSelected(tappedOption) ? [] : [tappedOption] };

  /** Without those that nobody could name. The server may send null in place of an empty list. */
  const optionsOf = (rule?: readonly OptionName[] | null): OptionItem[] =>
    (rule ?? [])
      .map((option) => allOptions.find(({ option_id }) => option_id === option.option_id) ?? option)
      .filter(({ option_name }) => option_name);
  const excludedOptions = optionsOf(tappedOption.excluded_option_list);
  const requiredOptions = optionsOf(tappedOption.required_option_list);
  // In spite of the service's name, these are the options that need the tapped one.
  const dependentOptions = optionsOf(tappedOption.parent_option_list);
  /** The selected options without the tapped one and the `removedOptions`. */
  const remainingOptions = (removedOptions: readonly OptionName[] = []) =>
    selectedOptions.filter((option) => !isNoneOrAll(option) && !includes([tappedOption, ...removedOptions], option));

  // Before the other rules, also if the tapped option is selected already: it then stays selected.
  const conflicts = excludedOptions.filter(isSelected);
  if (conflicts.length > 0) {
    return {
      selectedOptions: [...remainingOptions(conflicts), tappedOption],
      note: {
        title: '중복 옵션 제외 안내',
        optionList: conflicts,
        closingDesc: '옵션과 중복 선택 할 수 없어 제외되었습니다',
      },
    };
  }

  if (!isSelected(tappedOption)) {
    const [firstRequired] = requiredOptions;
    if (!firstRequired || requiredOptions.some(isSelected)) {
      return { selectedOptions: [...remainingOptions(), tappedOption] };
    }
    return {
      selectedOptions: [...remainingOptions(), tappedOption, firstRequired],
      note: {
        title: '필수 옵션 선택 안내',
        optionList: requiredOptions,
        closingDesc: '옵션이 필수 옵션으로 함께 선택되었습니다',
      },
    };
  }

  const dependants = dependentOptions.filter(isSelected);
  if (dependants.length === 0) return { selectedOptions: remainingOptions() };
  return {
    selectedOptions: remainingOptions(dependants),
    note: {
      title: '필수 옵션 제외 안내',
      openingDesc: '필수 옵션 선택이 해제되어 ',
      optionList: dependants,
      closingDesc: '옵션이 함께 제외되었습니다.',
    },
  };
}
