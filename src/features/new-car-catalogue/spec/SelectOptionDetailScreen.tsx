import { useQuery } from '@tanstack/react-query';
import { carQuery } from '@/api/queries/cars';
import type { ScreenProps } from '@/core/navigation';
import { FieldSectionLayout } from '@/design-system/ui-kit';
import { SelectOptionField } from '../car/OptionField';
import { selectSelectOptionToList } from './optionRows';
import { SpecPage } from './SpecPage';

export default function SelectOptionDetailScreen({ route, navigation }: ScreenProps<'CarSelectOptionDetail'>) {
  const { gradeId } = route.params;
  const options = useQuery({
    ...carQuery.getGradeSelectOptionList({ gradeId }),
    select: selectSelectOptionToList,
  });
  return (
    <SpecPage title="선택 옵션" errorSubject="선택 옵션을" query={options} navigation={navigation}>
      {(rows) => (
        <FieldSectionLayout
          itemList={rows}
          renderItem={({ label, price }) => <SelectOptionField label={label} price={price} />}
        />
      )}
    </SpecPage>
  );
}
