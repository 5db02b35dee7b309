import { FULL_OPTION } from '../price/carPrice';
import type { ChosenOption } from '../routes';

export const NO_OPTION_ITEM: ChosenOption = { option_id: -1, option_name: '옵션 없음', option_price: 0 };
export const FULL_OPTION_ITEM: ChosenOption = { option_id: -2, option_name: FULL_OPTION };

type Named = Pick<ChosenOption, 'option_id' | 'option_name'>;

/** The texts that tell which options a tap has changed besides the tapped one. */
export type OptionNote = { title: string; openingDesc?: string; optionList: readonly Named[]; closingDesc: string };

/** "옵션 없음" and "풀옵션". */
const isNoneOrAll = ({ option_id }: Named) => option_id < 0;
const isIn = (list: readonly Named[]) => (option: Named) =>
  list.some(({ option_id }) => option_id === option.option_id);

/**
 * The chosen options after a tap on one. "옵션 없음" and "풀옵션" are only chosen alone. What the tapped option excludes is
 * removed, and the first option that it needs is added. When it is removed itself, those that need it are removed too.
 * Only the tapped option's own rules count. `offered`: all options of the car, because rules name them without a price.
 */
export function tapOption(
  chosen: readonly ChosenOption[],
  tapped: ChosenOption,
  offered: readonly ChosenOption[] = [],
): { chosen: ChosenOption[]; note?: OptionNote } {
  if (isNoneOrAll(tapped)) return { chosen: isIn(chosen)(tapped) ? [] : [tapped] };

  // The server may send null in place of an empty list.
  const excluded = tapped.excluded_option_list ?? [];
  const required = tapped.required_option_list ?? [];
  const dependants = tapped.parent_option_list ?? [];
  const without = (gone: readonly Named[]) =>
    chosen.filter((one) => !isNoneOrAll(one) && !isIn([tapped, ...gone])(one));

  const conflicts = excluded.filter(isIn(chosen));
  if (conflicts.length > 0) {
    return {
      chosen: [...without(conflicts), tapped],
      note: {
        title: '중복 옵션 제외 안내',
        optionList: conflicts,
        closingDesc: '옵션과 중복 선택 할 수 없어 제외되었습니다',
      },
    };
  }

  if (!isIn(chosen)(tapped)) {
    const [needed] = required;
    if (!needed || required.some(isIn(chosen))) return { chosen: [...without([]), tapped] };
    return {
      chosen: [...without([]), tapped, offered.find(isIn([needed])) ?? needed],
      note: {
        title: '필수 옵션 선택 안내',
        optionList: required,
        closingDesc: '옵션이 필수 옵션으로 함께 선택되었습니다',
      },
    };
  }

  const parents = dependants.filter(isIn(chosen));
  if (parents.length === 0) return { chosen: without([]) };
  return {
    chosen: without(parents),
    note: {
      title: '필수 옵션 제외 안내',
      openingDesc: '필수 옵션 선택이 해제되어 ',
      optionList: parents,
      closingDesc: '옵션이 함께 제외되었습니다.',
    },
  };
}
