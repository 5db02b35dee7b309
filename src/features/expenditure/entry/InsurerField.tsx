import { useQuery } from '@tanstack/react-query';
import { insurersQuery } from '@/api/queries/insurers';
import { insurerOf } from '../insurers';
import { type EntryFieldProps, editIn } from './fields';
import { SectionItem } from './SectionItem';

export function InsurerField(field: EntryFieldProps) {
  const { data: insurers } = useQuery(insurersQuery);
  return (
    <SectionItem
      label="보험사"
      buttonText={insurerOf(field.form.carServiceShopId, insurers)?.name}
      // While the insurers load, a chosen one has no name yet: the field must not ask for a choice.
      buttonPlaceholder={insurers || !field.form.carServiceShopId ? '보험사 선택' : ''}
      onButtonPress={() => editIn('ExpenditureLogSelectInsurance', field)}
    />
  );
}
