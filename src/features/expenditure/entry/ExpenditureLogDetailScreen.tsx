import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { ScrollView } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { useScreenStatus } from '@/core/useScreenStatus';
import { QueryView } from '@/design-system/QueryView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useFieldLock } from '@/design-system/useFormLock';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { InfoAlert } from '@/features/car-manage/shared';
import { dayQuery, isPaymentRecorded, useExpenditureLogDetail, useIsPaymentCancelled } from '../queries';
import { StepButton } from '../steps/StepButton';
import { useLogCar } from '../useLogCar';
import { DeletedEntry } from './DeletedEntry';
import { EntryHead } from './EntryHead';
import { EntrySections } from './EntrySections';
import { isComplete } from './entryBody';
import { askInTurn, MONTHLY_CHANGE, SAME_PAYMENT, ZERO_AMOUNT } from './questions';
import { useEntryForm } from './useEntryForm';
import { useEntryHeader } from './useEntryHeader';
import { useEntryWrites } from './useEntryWrites';
import { useMileageJudgement } from './useMileageJudgement';

const createStyles = ({ adjustScale }: StyleValues) => ({ flexGrow: 1, paddingBottom: adjustScale(24) });

export default function ExpenditureLogDetailScreen({ navigation, route }: ScreenProps<'ExpenditureLogDetail'>) {
  const { type, id, form: initialForm, depth = 1 } = route.params ?? {};
  const isNew = type === 'CREATE' || !id;
  const isEmpty = isNew && !initialForm;
  // A link without an entry begins a new one.
  useEffect(() => {
    if (isEmpty) navigation.replace('ExpenditureLogSelectCategory');
  }, [isEmpty, navigation]);
  const { styles } = useResponsiveStyle(createStyles);
  const { car: mainCar, carOf, openedCar, ownsNoCar, failWithoutCar } = useLogCar();
  // The entry may belong to another car than `openedCar`: a notice gives only the entry's id.
  const entry = useExpenditureLogDetail({ vehicleId: openedCar?.vehicleId, expenditureLogId: isNew ? undefined : id });
  const storedEntry = entry.data ?? undefined;
  const car = isNew ? mainCar : carOf(storedEntry?.vehicleId);
  const { form, changes, change } = useEntryForm(storedEntry, initialForm);
  const isCancelled = useIsPaymentCancelled(isNew ? initialForm : undefined);
  // Loads the day's entries before the new one is sent: after a lost answer, only an entry that is not among them can
  // be the new one.
  useQuery(dayQuery(isNew ? car?.vehicleId : undefined, form));
  const { create, update, remove, isWriting } = useEntryWrites(depth);
  const { judgement, canBeSaved } = useMileageJudgement(car?.vehicleId, form, storedEntry);
  /** Looks into the log before it sends. What the user changed meanwhile would be lost. */
  const [isChecking, setChecking] = useState(false);
  const lock = useFieldLock(isWriting || isChecking);
  useEntryHeader({
    navigation,
    // A cancelled payment leaves nothing to save, so leaving does not ask.
    isNew: isNew && !isCancelled,
    isMonthly: form?.isMonthlyExpenditure,
    isChanged: changes !== undefined && !isCancelled,
    isWriting,
    depth,
    remove: storedEntry && (() => remove(storedEntry)),
  });

  const { isStillOnTop } = useScreenStatus();
  /** After a first try, an equal entry in the log may be this one: its answer may have been lost. */
  const wasSent = useRef(false);

  const submit = async () => {
    if (!isComplete(form)) return;
    const isNewNotice = isNew && form.isAutoRegister && !wasSent.current;
    setChecking(true);
    const [isAllowed, isRepeated] = await Promise.all([canBeSaved(), isNewNotice && isPaymentRecorded(form)]);
    setChecking(false);
    if (!isAllowed || !isStillOnTop()) return;
    const questions = [
      ...(form.amount ? [] : [ZERO_AMOUNT]),
      ...(storedEntry && form.isMonthlyExpenditure ? [MONTHLY_CHANGE] : []),
      ...(isRepeated ? [SAME_PAYMENT] : []),
    ];
    await askInTurn(questions, () => {
      wasSent.current = true;
      return isNew ? create(form) : storedEntry && update(storedEntry, changes ?? {});
    });
  };
  if (form && isCancelled) {
    return (
      <SubScreenView>
        <EntryHead form={form} isCanceled />
        <InfoAlert message="취소된 결제라서 기록하지 않아도 돼요" />
      </SubScreenView>
    );
  }
  // With a car its entries have been deleted, too.
  if (entry.data === null || (!isNew && ownsNoCar)) {
    return (
      <SubScreenView>
        <DeletedEntry />
      </SubScreenView>
    );
  }
  return (
    <SubScreenView style={lock}>
      <ScrollView contentContainerStyle={styles}>
        <QueryView query={{ ...failWithoutCar(entry), data: form }} errorSubject="지출 기록을">
          {(loadedForm) =>
            loadedForm.expenditureType && (
              <>
                <EntryHead form={loadedForm} isCanceled={!!storedEntry?.canceledDt} />
                <EntrySections
                  type={loadedForm.expenditureType}
                  form={loadedForm}
                  change={change}
                  storedEntry={storedEntry}
                  car={car}
                  mileageJudgement={judgement}
                />
              </>
            )
          }
        </QueryView>
      </ScrollView>
      <StepButton
        text={isNew ? '기록하기' : '수정하기'}
        disabled={!isComplete(form) || judgement?.isError}
        isLoading={isWriting}
        onPress={submit}
      />
    </SubScreenView>
  );
}
