import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { Loaded } from '@/design-system/Loaded';
import { SubScreenView } from '@/design-system/SubScreenView';
import { KVStyles } from '@/design-system/scaling';
import { useFieldLock } from '@/design-system/useFormLock';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { dayQuery, useExpenditureLogDetail } from '../queries';
import { StepButton } from '../steps/StepButton';
import { useLogCar } from '../useLogCar';
import { EntryHead } from './EntryHead';
import { EntrySections } from './EntrySections';
import { isComplete } from './entryBody';
import { GoneEntry } from './GoneEntry';
import { askInTurn, MONTHLY_CHANGE, ZERO_AMOUNT } from './questions';
import { useEntryForm } from './useEntryForm';
import { useEntryHeader } from './useEntryHeader';
import { useEntryWrites } from './useEntryWrites';

const createStyles = () => {
  const { adjustScale } = KVStyles();
  return { flexGrow: 1, paddingBottom: adjustScale(24) };
};

export default function ExpenditureLogDetailScreen({ navigation, route }: ScreenProps<'ExpenditureLogDetail'>) {
  const { type, id, form: given, depth = 1 } = route.params ?? {};
  const isNew = type === 'CREATE' || !id;
  const isEmpty = isNew && !given;
  // A link without an entry begins a new one.
  useEffect(() => {
    if (isEmpty) navigation.replace('ExpenditureLogSelectCategory');
  }, [isEmpty, navigation]);
  const { styles } = useResponsiveStyle(createStyles);
  const { car: mainCar, carOf, openedCar, failWithoutCar } = useLogCar();
  const entry = useExpenditureLogDetail({ vehicleId: openedCar?.vehicleId, expenditureLogId: isNew ? 0 : id });
  const stored = entry.data ?? undefined;
  const car = isNew ? mainCar : carOf(stored?.vehicleId);
  const { form, changes, change } = useEntryForm(stored, given);
  // The day's entries, loaded before the new one is sent: after a lost answer they tell it from an equal one.
  useQuery(dayQuery(isNew ? (car?.vehicleId ?? 0) : 0, form));
  const { create, update, remove, isWriting } = useEntryWrites(depth);
  const lock = useFieldLock(isWriting);
  useEntryHeader({
    navigation,
    isNew,
    isMonthly: form?.isMonthlyExpenditure,
    isChanged: changes !== undefined,
    isWriting,
    depth,
    remove: stored && (() => remove(stored)),
  });

  const submit = () => {
    if (!isComplete(form)) return;
    const questions = [
      ...(form.amount ? [] : [ZERO_AMOUNT]),
      ...(stored && form.isMonthlyExpenditure ? [MONTHLY_CHANGE] : []),
    ];
    return askInTurn(questions, () => (isNew ? create(form) : stored && update(stored, changes ?? {})));
  };
  if (entry.data === null) {
    return (
      <SubScreenView>
        <GoneEntry />
      </SubScreenView>
    );
  }
  return (
    <SubScreenView style={lock}>
      <ScrollView contentContainerStyle={styles}>
        <Loaded query={{ ...failWithoutCar(entry), data: form }} what="지출 기록을">
          {(known) =>
            known.expenditureType && (
              <>
                <EntryHead form={known} isCanceled={!!stored?.canceledDt} />
                <EntrySections type={known.expenditureType} form={known} change={change} stored={stored} car={car} />
              </>
            )
          }
        </Loaded>
      </ScrollView>
      <StepButton
        text={isNew ? '기록하기' : '수정하기'}
        disabled={!isComplete(form)}
        isLoading={isWriting}
        onPress={submit}
      />
    </SubScreenView>
  );
}
