import type { MyCar } from '@/api/rest/driver.types';
import { addCommas } from '@/core/format';
import { closeScreens, push } from '@/core/navigation';
import { type EntryFieldProps, withEntryCar } from './fields';
import { SectionItem } from './SectionItem';

export function MileageField(field: EntryFieldProps) {
  const { cumulativeMileage, expenditureDate } = field.form;
  const openKeypad = ({ vehicleId }: MyCar) =>
    push('DrivingLogWrite', {
      vehicleId,
      isEditable: false,
      // The keypad begins with the entry's own day, not with today: the entry takes over the day that it returns.
      date: expenditureDate,
      onSubmit: ({ mileage, date }) => {
        field.change({ cumulativeMileage: Number(mileage), expenditureDate: date });
        closeScreens(1);
      },
    });
  return (
    <SectionItem
      label="누적 주행거리"
      isOptional
      buttonText={cumulativeMileage ? `${addCommas(cumulativeMileage)}km` : undefined}
      buttonPlaceholder="거리 입력"
      onButtonPress={() => withEntryCar(field, openKeypad)}
    />
  );
}
