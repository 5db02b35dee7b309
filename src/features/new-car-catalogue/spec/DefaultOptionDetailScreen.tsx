import { useQuery } from '@tanstack/react-query';
import { carQuery } from '@/api/queries/cars';
import type { ScreenProps } from '@/core/navigation';
import { FieldSectionLayout } from '@/design-system/ui-kit';
import { DefaultOptionField } from '../car/OptionField';
import { selectDefaultOptionInfo } from './optionRows';
import { SpecPage } from './SpecPage';

export default function DefaultOptionDetailScreen({ route, navigation }: ScreenProps<'CarDefaultOptionDetail'>) {
  const { gradeId } = route.params;
  const options = useQuery({
    ...carQuery.getGradeDefaultOptionList({ gradeId }),
    select: selectDefaultOptionInfo,
  });
  return (
    <SpecPage title="기본 옵션" errorSubject="기본 옵션을" query={options} navigation={navigation}>
      {(info) => (
        <>
          <FieldSectionLayout
            title="기본"
            itemList={info.default}
            renderItem={({ label }) => <DefaultOptionField label={label} />}
          />
          {/* "Trip" and "트립" stand for the trim, 트림: these options belong to this grade only. */}
          {info.trip.length > 0 && (
            <FieldSectionLayout
              title="해당 트립 전용"
              itemList={info.trip}
              renderItem={({ label }) => <DefaultOptionField label={label} />}
            />
          )}
        </>
      )}
    </SpecPage>
  );
}
