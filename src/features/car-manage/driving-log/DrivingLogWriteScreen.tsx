import { useLayoutEffect } from 'react';
import { View } from 'react-native';
import { useOpeningEvent } from '@/api/analytics/useAnalytics';
import { usePreloaded } from '@/api/write';
import { dayjs } from '@/core/date';
import { addCommas } from '@/core/format';
import type { Routes, ScreenProps } from '@/core/navigation';
import { HeaderTextButton } from '@/design-system/HeaderTextButton';
import { KVBaseModal } from '@/design-system/KVBaseModal';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { useKVTheme } from '@/design-system/theme';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { useFieldLock } from '@/design-system/useFormLock';
import { useMyCar } from '@/features/my-car/public';
import { ConnectedBox } from '../connected/ConnectedBox';
import { useConnected } from '../connected/useConnected';
import { DailyKeypadScreen } from '../keypad/DailyKeypad';
import { dayQuery } from './queries';
import { useMileageEntry } from './useMileageEntry';
import { useMileageWrites } from './useMileageWrites';

/**
 * The reading that the linked car has reported, if this is that car's log and the user has not switched it off. `day`:
 * the expense's day, if the reading belongs to one. An expense of another day than the report's had another mileage.
 */
function useReportedMileage(vehicleId: number, day?: string) {
  const { mainCar } = useMyCar();
  const { connectedMileage } = useConnected();
  const connection = mainCar?.vehicleId === vehicleId && mainCar.vehicleConnected;
  if (!connection || connection.mileageAutoInput === false) return undefined;
  if (!connectedMileage?.mileage || !connectedMileage.connectedDate) return undefined;
  return day === undefined || dayjs(connectedMileage.connectedDate).isSame(day, 'day') ? connectedMileage : undefined;
}

export default function DrivingLogWriteScreen({ navigation, route }: ScreenProps<'DrivingLogWrite'>) {
  const params: Partial<Routes['DrivingLogWrite']> = route.params ?? {};
  const { isEditable = false, onSubmit } = params;
  const vehicleId = Number(params.vehicleId) || 0;
  const drivingLogId = (isEditable && Number(params.drivingLogId)) || 0;
  const theme = useKVTheme();
  const { date: initialDate, oldReading, isMonthlyExpense, canBeEmpty } = params;
  const entry = useMileageEntry({ isEditable, vehicleId, drivingLogId, initialDate, oldReading });
  const writes = useMileageWrites({ vehicleId, drivingLogId });
  const reportedMileage = useReportedMileage(vehicleId, initialDate && entry.drivingDate);
  const {
    isVisible: isDeleteDialogOpen,
    openSheet: openDeleteDialog,
    closeSheet: closeDeleteDialog,
  } = useBottomSheet();

  useOpeningEvent('MILEAGE_INPUT_VIEW');
  useLayoutEffect(() => {
    const deleteButton = <HeaderTextButton text="삭제" color={theme.error} onPress={openDeleteDialog} />;
    navigation.setOptions({
      title: '',
      header: (props) => <KVNavigationHeader {...props} rightComponent={isEditable ? deleteButton : undefined} />,
    });
  }, [navigation, isEditable, openDeleteDialog, theme]);

  const { digits, mileage, drivingDate, selectedDate: day, judgement } = entry;
  const isNewReading = !isEditable && !onSubmit && vehicleId !== 0;
  usePreloaded({ ...dayQuery(vehicleId, drivingDate), enabled: isNewReading });
  const submit = async () => {
    if (!(await entry.canBeSaved())) return;
    if (onSubmit) return onSubmit({ mileage: digits, date: drivingDate });
    const reading = { drivingDate, cumulativeMileage: mileage };
    return isEditable ? writes.change(reading) : writes.create(reading);
  };
  return (
    <>
      <View style={[{ flex: 1 }, useFieldLock(writes.isWriting)]}>
        <DailyKeypadScreen
          chipTitle={`${day.month + 1}. ${day.day} ${day.isCurrentDay ? '오늘' : day.dayOfWeek}`}
          selectedDate={day}
          setSelectedDate={entry.selectDate}
          isMonthlyExpense={isMonthlyExpense}
          text={`${addCommas(mileage)}km`}
          textColor={digits ? theme.gray900 : undefined}
          subText={judgement?.message ?? ''}
          subTextColor={judgement?.isError ? theme.error : undefined}
          keypadTopComponent={
            reportedMileage && (
              <ConnectedBox
                connectedMileage={reportedMileage}
                onPress={() => entry.fillIn({ mileage: reportedMileage.mileage, day: reportedMileage.connectedDate })}
              />
            )
          }
          onPressKeypad={entry.pressKey}
          onPressDeletePad={entry.pressDelete}
          buttonText={isEditable ? '수정하기' : '기록하기'}
          buttonDisabled={(mileage === 0 && !canBeEmpty) || judgement?.isError}
          onPressButton={submit}
        />
      </View>
      <KVBaseModal
        visible={isDeleteDialogOpen}
        title="주행 기록을 삭제할까요?"
        desc="삭제한 기록은 복구할 수 없습니다"
        cancelTitle="취소"
        confirmTitle="삭제"
        onCancelPress={closeDeleteDialog}
        onConfirmPress={writes.remove}
      />
    </>
  );
}
