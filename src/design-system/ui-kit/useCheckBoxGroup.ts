import { useRef, useState } from 'react';

type CheckBoxEntry<Id> = { id: Id; isRequired?: boolean };

type Group<Id> = {
  itemList: readonly CheckBoxEntry<Id>[];
  initialValues?: readonly Id[];
  onChange?: (checked: readonly Id[]) => unknown;
};

/** Which boxes of a group are checked, in the order in which they were. */
export function useCheckBoxGroup<Id extends string | number>({ itemList, initialValues = [], onChange }: Group<Id>) {
  const [checkedItemList, setChecked] = useState(initialValues);
  /** Two checks in a row, before anything is drawn again, must both count. */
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
