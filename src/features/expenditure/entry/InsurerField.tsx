import { useQuery } from '@tanstack/react-query';
import { insurersQuery } from '@/api/queries/insurers';
import { insurerOf } from '../insurers';
import { type EntryFieldProps, openStep } from './fields';
import { SectionItem } from './SectionItem';

export function InsurerField(field: EntryFieldProps) {
  const { data: insurers } = useQuery(insurersQuery);
  const { isMonthlyExpenditure } = field.form;
  // The step suggests a monthly repetition, which counts only while the form has no value for it: a new insurer must not
  // make an entry repeat that the user pays once.
  const change: EntryFieldProps['change'] = (changes) =>
    field.change({ ...changes, isMonthlyExpenditure: isMonthlyExpenditure ?? changes.isMonthlyExpenditure });
  return (
    <SectionItem
      label="보험사"
      buttonText={insurerOf(field.form.carServiceShopId, insurers)?.name}
      // While the insurers load, the selected one has no name yet: the field must not ask the user to select one.
      buttonPlaceholder={insurers || !field.form.carServiceShopId ? '보험사 선택' : ''}
      onButtonPress={() => openStep('ExpenditureLogSelectInsurance', { ...field, change })}
    />
  );
}
