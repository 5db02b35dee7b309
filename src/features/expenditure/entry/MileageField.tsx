import type { MyCar } from '@/api/rest/driver.types';
import { addCommas } from '@/core/format';
import { closeScreens, push } from '@/core/navigation';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { type EntryFieldProps, withEntryCar } from './fields';
import { SectionItem } from './SectionItem';
import { readingOf } from './useMileageJudgement';

const createStyles = ({ adjustScale, basePadding }: StyleValues) => ({
  paddingHorizontal: basePadding,
  paddingBottom: adjustScale(12),
});

export function MileageField(field: EntryFieldProps) {
  const { cumulativeMileage, expenditureDate } = field.form;
  const { mileageJudgement: judgement } = field;
  const { styles, error, gray500 } = useResponsiveStyle(createStyles);
  const openKeypad = ({ vehicleId }: MyCar) =>
    push('DrivingLogWrite', {
      vehicleId,
      isEditable: false,
      // The keypad begins with the entry's own day, not with today: the entry takes over the day that it returns.
      date: expenditureDate,
      oldReading: readingOf(field.storedEntry),
      isMonthlyExpense: field.storedEntry?.isMonthlyExpenditure,
      // After another day was chosen, the number may be refused, and the user may not know that day's.
      canBeEmpty: !field.storedEntry && judgement?.isError,
      onSubmit: ({ mileage, date }) => {
        field.change({ cumulativeMileage: Number(mileage), expenditureDate: date });
        closeScreens(1);
      },
    });
  return (
    <>
      <SectionItem
        label="누적 주행거리"
        isOptional
        buttonText={cumulativeMileage ? `${addCommas(cumulativeMileage)}km` : undefined}
        buttonPlaceholder="거리 입력"
        onButtonPress={() => withEntryCar(field, openKeypad)}
      />
      {!!judgement?.message && (
        <KVText
          b5
          textAlign="right"
          color={judgement.isError ? error : gray500}
          accessibilityLiveRegion="polite"
          containerStyle={styles}
        >
          {judgement.message}
        </KVText>
      )}
    </>
  );
}
