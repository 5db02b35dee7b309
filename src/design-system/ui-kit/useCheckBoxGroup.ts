import { useRef, useState } from 'react';

type CheckBoxEntry<Id> = { id: Id; isRequired?: boolean };

type Group<Id> = {
  itemList: readonly CheckBoxEntry<Id>[];
  initialValues?: readonly Id[];
  onChange?: (checked: readonly Id[]) => unknown;
};

/** The checked boxes of a group, in the order of checking. */
export function useCheckBoxGroup<Id extends string | number>({ itemList, initialValues = [], onChange }: Group<Id>) {
  const [checkedItemList, setChecked] = useState(initialValues);
  /** Two checks before the next drawing must both count. */
  const latest = useRef(initialValues);
  const change = (next: readonly Id[]) => {
    latest.current = next;
    setChecked(next);
    onChange?.(next);
  };
  const areAll = (checked: readonly Id[]) => checked.length === itemList.length;
  return {
    checkedItemList,
    isAllChecked: areAll(checkedItemList),
    isRequiredAllChecked: itemList.every(({ id, isRequired }) => !isRequired || checkedItemList.includes(id)),
    handleCheck(id: Id) {
      const checked = latest.current;
      change(checked.includes(id) ? checked.filter((one) => one !== id) : [...checked, id]);
    },
    handleCheckAll() {
      change(areAll(latest.current) ? [] : itemList.map(({ id }) => id));
    },
  };
}
