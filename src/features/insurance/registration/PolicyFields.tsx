import { View } from 'react-native';
import { type CalendarDate, toDayjs, today } from '@/core/calendarDate';
import { KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVCalendar } from '@/design-system/KVCalendar';
import { KVDropDown } from '@/design-system/KVDropDown';
import { KVText } from '@/design-system/KVText';
import { useKVStyles } from '@/design-system/scaling';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { formatPolicyDay } from '../policyDates';
import { DatePicker } from './DatePicker';
import { GNBInsuranceList } from './GNBInsuranceList';
import { ResidentNumberField } from './ResidentNumberField';
import type { PolicyForm } from './usePolicyForm';

type Props = {
  form: PolicyForm;
  onChange: (changes: Partial<PolicyForm>) => unknown;
  /** The insurer finds the policy by the user's resident number, so the form asks for no date. */
  isSponsored: boolean;
  minDate?: CalendarDate;
};

/** The fields for a policy's insurer and the day on which it begins. */
export function PolicyFields({ form, onChange, isSponsored, minDate }: Props) {
  const { adjustScale } = useKVStyles();
  const { insurer, date, digit } = form;
  const insurerSheet = useBottomSheet();
  const calendarSheet = useBottomSheet();
  return (
    <View style={{ gap: adjustScale(20) }}>
      <KVDropDown
        label="보험사"
        placeholder="보험사를 선택해주세요"
        value={insurer?.name}
        onPress={insurerSheet.openSheet}
      />
      {insurer && isSponsored && (
        <ResidentNumberField digit={digit} onChange={(newDigit) => onChange({ digit: newDigit })} />
      )}
      {insurer && !isSponsored && (
        <View>
          <KVText b5 weight="600" containerStyle={{ paddingVertical: adjustScale(6) }}>
            보험 가입 날짜
          </KVText>
          <DatePicker selectedDate={formatPolicyDay(date)} onSelect={calendarSheet.openSheet} />
        </View>
      )}
      <KVBottomSheet
        {...insurerSheet.sheet}
        type="base"
        fullSize
        hasHeader
        headerTitle="보험 선택"
        canCloseBackdropPress
      >
        <GNBInsuranceList
          selected={insurer}
          onPress={(newInsurer) => {
            // The day that stands there now counts, also if the form is only sent after midnight.
            onChange({ insurer: newInsurer, date });
            insurerSheet.slideOut();
          }}
        />
      </KVBottomSheet>
      <KVBottomSheet {...calendarSheet.sheet} label="보험 가입 날짜" type="accordion" canCloseBackdropPress>
        <KVCalendar
          selectedDate={date}
          selectableMinDate={minDate}
          handleSelectedDate={(newDate) => {
            onChange({ date: newDate });
            calendarSheet.slideOut();
          }}
          onSelectedTodayDate={() => {
            if (!minDate || toDayjs(minDate) <= toDayjs(today())) onChange({ date: today() });
          }}
          onClose={calendarSheet.slideOut}
        />
      </KVBottomSheet>
    </View>
  );
}
