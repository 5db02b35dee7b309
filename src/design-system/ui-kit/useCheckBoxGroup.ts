import { useRef, useState } from 'react';

type CheckBoxEntry<Id> = { id: Id; isRequired?: boolean };

type Group<Id> = {
  itemList: readonly CheckBoxEntry<Id>[];
  initialValues?: readonly Id[];
  onChange?: (checked: readonly Id[]) => unknown;
};

/** The checked boxes of a group, in the order of checking. */
export function useCheckBoxGroup<Id extends string | number>({ itemList, initialValues = [], onChange }: Group<Id>) {
  const [checkedItemList, setCheckedItemList] = useState(initialValues);
  /** Up to date before the next render too: of two quick checks both must count. */
  const latestChecked = useRef(initialValues);
  const change = (newChecked: readonly Id[]) => {
    latestChecked.current = newChecked;
    setCheckedItemList(newChecked);
    onChange?.(newChecked);
  };
  const isComplete = (checked: readonly Id[]) => checked.length === itemList.length;
  return {
    checkedItemList,
    isAllChecked: isComplete(checkedItemList),
    isRequiredAllChecked: itemList.every(({ id, isRequired }) => !isRequired || checkedItemList.includes(id)),
    handleCheck(id: Id) {
      const checked = latestChecked.current;
      change(checked.includes(id) ? checked.filter((checkedId) => checkedId !== id) : [...checked, id]);
    },
    handleCheckAll() {
      change(isComplete(latestChecked.current) ? [] : itemList.map(({ id }) => id));
    },
  };
}
