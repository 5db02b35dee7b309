import { ScrollView, View } from 'react-native';
import { addCommas } from '@/core/format';
import type { ScreenProps } from '@/core/navigation';
import { KVText } from '@/design-system/KVText';
import { Loaded } from '@/design-system/Loaded';
import { SubScreenView } from '@/design-system/SubScreenView';
import { KVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useMyCar } from '@/features/my-car/public';
import { EXPENDITURE_LOG_CATEGORY } from '../categories';
import { useExpenditureLogDetail } from '../queries';
import { StepButton } from '../steps/StepButton';
import { EntryLabels } from './EntryLabels';
import { EntrySections } from './EntrySections';
import { isComplete } from './entryBody';
import { askInTurn, MONTHLY_CHANGE, ZERO_AMOUNT } from './questions';
import { useEntryForm } from './useEntryForm';
import { useEntryHeader } from './useEntryHeader';
import { useEntryWrites } from './useEntryWrites';

const sheet = () => {
  const { adjustScale, basePadding } = KVStyles();
  return {
    page: { flexGrow: 1, paddingBottom: adjustScale(24) },
    head: { padding: basePadding, paddingTop: adjustScale(8), gap: adjustScale(4) },
    canceled: { textDecorationLine: 'line-through' },
  } as const;
};

export default function ExpenditureLogDetailScreen({ navigation, route }: ScreenProps<'ExpenditureLogDetail'>) {
  const { type, id, form: given, depth = 1 } = route.params ?? {};
  const { styles } = useResponsiveStyle(sheet);
  const { gray400 } = useKVTheme();
  const { mainCar } = useMyCar();
  const entry = useExpenditureLogDetail({ vehicleId: mainCar?.vehicleId, expenditureLogId: id });
  const stored = entry.data;
  const { form, isChanged, change } = useEntryForm(stored, given);
  const { save, remove, isWriting } = useEntryWrites({ vehicleId: mainCar?.vehicleId, stored, depth });
  useEntryHeader({
    navigation,
    isNew: type === 'CREATE',
    isMonthly: form?.isMonthlyExpenditure,
    isChanged,
    isWriting,
    depth,
    remove,
  });

  const submit = () => {
    if (!isComplete(form)) return;
    const questions = [
      ...(form.amount ? [] : [ZERO_AMOUNT]),
      ...(stored && form.isMonthlyExpenditure ? [MONTHLY_CHANGE] : []),
    ];
    return askInTurn(questions, () => save(form));
  };
  const isCanceled = !!stored?.canceledDt;
  return (
    <SubScreenView>
      <ScrollView contentContainerStyle={styles.page}>
        <Loaded query={{ data: form, isLoadingError: entry.isLoadingError, refetch: entry.refetch }} what="지출 기록을">
          {({ expenditureType, amount = 0, isAutoRegister }) =>
            expenditureType && (
              <>
                <View style={styles.head}>
                  <EntryLabels isAutoRegister={isAutoRegister} isCanceled={isCanceled} />
                  <KVText b3>{EXPENDITURE_LOG_CATEGORY[expenditureType].text}</KVText>
                  <KVText
                    dp1
                    weight="700"
                    color={isCanceled ? gray400 : undefined}
                    style={isCanceled && styles.canceled}
                  >
                    {`${addCommas(amount)}원`}
                  </KVText>
                </View>
                <EntrySections type={expenditureType} form={form ?? {}} change={change} stored={stored} car={mainCar} />
              </>
            )
          }
        </Loaded>
      </ScrollView>
      <StepButton
        text={type === 'CREATE' ? '기록하기' : '수정하기'}
        disabled={!isComplete(form)}
        isLoading={isWriting}
        onPress={submit}
      />
    </SubScreenView>
  );
}
