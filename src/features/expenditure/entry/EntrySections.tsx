import type { ComponentType } from 'react';
import { KVDivider } from '@/design-system/KVDivider';
import { categoryOf, type ExpenditureType } from '../categories';
import { AmountField } from './AmountField';
import { DateField } from './DateField';
import type { EntryFieldProps } from './fields';
import { InsurerField } from './InsurerField';
import { MemoField } from './MemoField';
import { MileageField } from './MileageField';
import { MonthlyField } from './MonthlyField';
import { PlaceField } from './PlaceField';
import { RepairField } from './RepairField';

const FIELDS = {
  date: DateField,
  monthly: MonthlyField,
  place: PlaceField,
  insurer: InsurerField,
  repair: RepairField,
  amount: AmountField,
  mileage: MileageField,
  memo: MemoField,
} satisfies Record<string, ComponentType<EntryFieldProps>>;

type Sections = [first: (keyof typeof FIELDS)[], second: (keyof typeof FIELDS)[]];

const placeSections: Sections = [['date', 'place', 'amount'], ['mileage']];
const insuranceSections: Sections = [['date', 'monthly', 'insurer', 'amount'], ['mileage']];
const basicSections: Sections = [
  ['date', 'amount'],
  ['mileage', 'memo'],
];

const SECTIONS: Record<ExpenditureType, Sections> = {
  REFUEL: placeSections,
  WASHING: placeSections,
  REPAIR: [['date', 'place', 'repair'], ['mileage']],
  INSURANCE_DRIVER: insuranceSections,
  INSURANCE_VEHICLE: insuranceSections,
  ETC: [
    ['date', 'monthly', 'amount'],
    ['mileage', 'memo'],
  ],
  PARKING: basicSections,
  TOLL: basicSections,
  TAX: basicSections,
  INSTALLMENT: basicSections,
  FINE: basicSections,
};

/** The form's fields for an entry of this category. */
export function EntrySections({ type, ...field }: EntryFieldProps & { type: ExpenditureType }) {
  const [first, second] = SECTIONS[categoryOf(type).id];
  const renderField = (name: keyof typeof FIELDS) => {
    const Field = FIELDS[name];
    return <Field key={name} {...field} />;
  };
  return (
    <>
      {first.map(renderField)}
      <KVDivider size={8} />
      {second.map(renderField)}
    </>
  );
}
