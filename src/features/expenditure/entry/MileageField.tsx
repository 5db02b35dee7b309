import { addCommas } from '@/core/format';
import { closeScreens, push } from '@/core/navigation';
import type { EntryFieldProps } from './fields';
import { SectionItem } from './SectionItem';

export function MileageField({ form, change, car }: EntryFieldProps) {
  const { cumulativeMileage } = form;
  const enter = () =>
    push('DrivingLogWrite', {
      vehicleId: car?.vehicleId ?? 0,
      isEditable: false,
      onSubmit: ({ mileage, date }) => {
        change({ cumulativeMileage: Number(mileage), expenditureDate: date });
        closeScreens(1);
      },
    });
  return (
    <SectionItem
      label="누적 주행거리"
      isOptional
      buttonText={cumulativeMileage ? `${addCommas(cumulativeMileage)}km` : undefined}
      buttonPlaceholder="거리 입력"
      onButtonPress={enter}
    />
  );
}
