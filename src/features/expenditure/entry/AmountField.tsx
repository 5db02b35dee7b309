import { addCommas } from '@/core/format';
import { type EntryFieldProps, editIn } from './fields';
import { SectionItem } from './SectionItem';

export const AmountField = (field: EntryFieldProps) => (
  <SectionItem
    label="지출 금액"
    isCanceled={!!field.stored?.canceledDt}
    buttonText={`${addCommas(field.form.amount ?? 0)}원`}
    onButtonPress={() => editIn('ExpenditureLogAmountWrite', field)}
  />
);
