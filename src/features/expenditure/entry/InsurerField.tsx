import { useQuery } from '@tanstack/react-query';
import { insurersQuery } from '@/api/queries/insurers';
import { insurerOf } from '../insurers';
import { type EntryFieldProps, editIn } from './fields';
import { SectionItem } from './SectionItem';

export function InsurerField(field: EntryFieldProps) {
  const { data: insurers } = useQuery(insurersQuery);
  const { isMonthlyExpenditure } = field.form;
  // The step suggests a monthly repetition. An entry that is paid once must not get one with its new insurer.
  const change: EntryFieldProps['change'] = (chosen) =>
    field.change({ ...chosen, isMonthlyExpenditure: isMonthlyExpenditure ?? chosen.isMonthlyExpenditure });
  return (
    <SectionItem
      label="보험사"
      buttonText={insurerOf(field.form.carServiceShopId, insurers)?.name}
      // While the insurers load, a chosen one has no name yet: the field must not ask for a choice.
      buttonPlaceholder={insurers || !field.form.carServiceShopId ? '보험사 선택' : ''}
      onButtonPress={() => editIn('ExpenditureLogSelectInsurance', { ...field, change })}
    />
  );
}
