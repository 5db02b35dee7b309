import { useState } from 'react';
import { RepairLines } from '../RepairLines';
import { hasRepairs } from '../repairItems';
import { type EntryFieldProps, openStep } from './fields';
import { GreyBox } from './GreyBox';
import { RepairHint } from './RepairHint';
import { SectionItem } from './SectionItem';

export function RepairField(field: EntryFieldProps) {
  const { form, storedEntry } = field;
  const lines = form.repairLogList ?? [];
  const hasItems = hasRepairs(lines);
  const [isHintOpen, setHintOpen] = useState(true);
  return (
    <>
      <SectionItem
        label="정비 항목"
        isRequired
        buttonText={hasItems ? `${lines.length}개` : undefined}
        buttonPlaceholder="알 수 없음"
        // The result closes two screens: the list of items, and the one for their prices that the list opens.
        onButtonPress={() => openStep('ExpenditureLogSelectRepair', field, 2)}
      />
      {hasItems && (
        <GreyBox onPress={() => openStep('ExpenditureLogRepairPrice', field)}>
          <RepairLines lines={lines} />
        </GreyBox>
      )}
      {/* A stored entry without items is an automatic one: the payment notice named only the garage. */}
      {!hasItems && storedEntry && isHintOpen && <RepairHint onClose={() => setHintOpen(false)} />}
    </>
  );
}
