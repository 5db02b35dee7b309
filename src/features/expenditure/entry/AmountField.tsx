import { wonText } from '@/core/format';
import { type EntryFieldProps, openStep } from './fields';
import { SectionItem } from './SectionItem';

export const AmountField = (field: EntryFieldProps) => (
  <SectionItem
    label="지출 금액"
    isCanceled={!!field.storedEntry?.canceledDt}
    buttonText={wonText(field.form.amount)}
    onButtonPress={() => openStep('ExpenditureLogAmountWrite', field)}
  />
);
