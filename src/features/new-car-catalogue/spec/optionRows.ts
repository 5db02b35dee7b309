import type { CarDefaultOption, CarSelectOption } from '@/api/queries/cars.types';

/** How many options a car's page shows before "더보기". */
export const MAX_DEFAULT_OPTION_COUNT = 5;
export const MAX_SELECT_OPTION_COUNT = 3;

/** `default`: options of every car of the model; `trip` (for "trim"): options of this grade only. */
const OPTION_TYPE: Record<number, 'default' | 'trip' | undefined> = { 1: 'default', 2: 'trip' };

/** `id`: the option's place in its list. The server may leave out its own ids. */
type OptionRow = { id: number; label: string };

/** The default options (기본 옵션) as rows. */
export const selectDefaultOptionToList = (options: CarDefaultOption[]): OptionRow[] =>
  options.map(({ name }, id) => ({ id, label: name }));

/** The select options (선택 옵션), which cost extra, as rows. */
export const selectSelectOptionToList = (options: CarSelectOption[]) =>
  options.map(({ name, price }, id) => ({ id, label: name, price }));

/** The default options as rows, those of every car apart from those of this grade. */
export function selectDefaultOptionInfo(options: CarDefaultOption[]) {
  const info: Record<'default' | 'trip', OptionRow[]> = { default: [], trip: [] };
  for (const [id, { name, type }] of options.entries()) {
    const kind = OPTION_TYPE[type ?? 0];
    if (kind) info[kind].push({ id, label: name });
  }
  return info;
}
