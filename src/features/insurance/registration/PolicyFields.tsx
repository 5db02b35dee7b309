import { View } from 'react-native';
import { type CalendarDate, toDayjs, today } from '@/core/calendarDate';
import { KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVCalendar } from '@/design-system/KVCalendar';
import { KVDropDown } from '@/design-system/KVDropDown';
import { KVText } from '@/design-system/KVText';
import { useKVStyles } from '@/design-system/scaling';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { policyDay } from '../policyDates';
import { DatePicker } from './DatePicker';
import { GNBInsuranceList } from './GNBInsuranceList';
import { ResidentNumberField } from './ResidentNumberField';
import type { PolicyForm } from './usePolicyForm';

type Props = {
  form: PolicyForm;
  onChange: (changes: Partial<PolicyForm>) => unknown;
  /** The insurer finds the policy by the user's resident number: no day is asked for. */
  isSponsored: boolean;
  firstDay?: CalendarDate;
};

/** The fields for the insurer and the first day of a policy. */
export function PolicyFields({ form, onChange, isSponsored, firstDay }: Props) {
  const { adjustScale } = useKVStyles();
  const { insurer, date, digit } = form;
  const insurers = useBottomSheet();
  const calendar = useBottomSheet();
  return (
    <View style={{ gap: adjustScale(20) }}>
      <KVDropDown
        label="보험사"
        placeholder="보험사를 선택해주세요"
        value={insurer?.name}
        onPress={insurers.openSheet}
      />
      {insurer && isSponsored && <ResidentNumberField digit={digit} onChange={(next) => onChange({ digit: next })} />}
      {insurer && !isSponsored && (
        <View>
          <KVText b5 weight="600" containerStyle={{ paddingVertical: adjustScale(6) }}>
            보험 가입 날짜
          </KVText>
          <DatePicker selectedDate={policyDay(date)} onSelect={calendar.openSheet} />
        </View>
      )}
      <KVBottomSheet {...insurers.sheet} type="base" fullSize hasHeader headerTitle="보험 선택" canCloseBackdropPress>
        <GNBInsuranceList
          selected={insurer}
          onPress={(next) => {
            onChange({ insurer: next });
            insurers.slideOut();
          }}
        />
      </KVBottomSheet>
      <KVBottomSheet {...calendar.sheet} type="accordion" canCloseBackdropPress>
        <KVCalendar
          selectedDate={date}
          selectableMinDate={firstDay}
          handleSelectedDate={(next) => {
            onChange({ date: next });
            calendar.slideOut();
          }}
          onSelectedTodayDate={() => {
            if (!firstDay || toDayjs(firstDay) <= toDayjs(today())) onChange({ date: today() });
          }}
          onClose={calendar.slideOut}
        />
      </KVBottomSheet>
    </View>
  );
}
