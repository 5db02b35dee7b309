import { useState } from 'react';
import { RepairLines } from '../RepairLines';
import { hasRepairs } from '../repairItems';
import { type EntryFieldProps, editIn } from './fields';
import { GreyBox } from './GreyBox';
import { RepairHint } from './RepairHint';
import { SectionItem } from './SectionItem';

export function RepairField(field: EntryFieldProps) {
  const { form, stored } = field;
  const lines = form.repairLogList ?? [];
  const isKnown = hasRepairs(lines);
  // An automatic entry has no repair items: the notice names only the garage.
  const [isHinting, setHinting] = useState(true);
  return (
    <>
      <SectionItem
        label="정비 항목"
        isRequired
        buttonText={isKnown ? `${lines.length}개` : undefined}
        buttonPlaceholder="알 수 없음"
        onButtonPress={() => editIn('ExpenditureLogSelectRepair', field, 2)}
      />
      {isKnown && (
        <GreyBox onPress={() => editIn('ExpenditureLogRepairPrice', field)}>
          <RepairLines lines={lines} />
        </GreyBox>
      )}
      {!isKnown && stored && isHinting && <RepairHint onClose={() => setHinting(false)} />}
    </>
  );
}
