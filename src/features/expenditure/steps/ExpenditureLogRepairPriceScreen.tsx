import { useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { addCommas } from '@/core/format';
import type { ScreenProps } from '@/core/navigation';
import { KVHighlightText } from '@/design-system/KVHighlightText';
import { KVStyles } from '@/design-system/scaling';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { RepairLog } from '../expenditureLogApi';
import { repairIcon } from '../repairItems';
import { finish } from './goOn';
import { RepairPriceInputCard } from './RepairPriceInputCard';
import { StepView } from './StepView';

const createStyles = () => {
  const { adjustScale, basePadding } = KVStyles();
  return {
    total: { paddingHorizontal: basePadding },
    price: { paddingHorizontal: basePadding, paddingTop: adjustScale(28) },
  };
};

export default function ExpenditureLogRepairPriceScreen({ route }: ScreenProps<'ExpenditureLogRepairPrice'>) {
  const step = route.params ?? {};
  const { styles } = useResponsiveStyle(createStyles);
  const { amount: paid = 0, isAutoRegister, repairLogList: given = [] } = step.form ?? {};
  const [priced, setPriced] = useState<RepairLog[]>();
  const repairLogList = priced ?? given;
  const sum = repairLogList.reduce((total, line) => total + line.amount, 0);
  // The amount of a payment notice stays until the user types a price.
  const amount = isAutoRegister && !priced && sum === 0 ? paid : sum;
  const total = addCommas(amount);
  const scroll = useRef<ScrollView>(null);
  const focusedAt = useRef(0);
  return (
    <StepView
      ref={scroll}
      // Brings the focused field into sight: the keyboard would cover the lower ones.
      onKeyboardDidShow={() => scroll.current?.scrollTo({ y: focusedAt.current })}
      title={'정비 항목별 금액을\n입력해 주세요'}
      button={{ text: '다음', onPress: () => finish(step, { ...step.form, amount, repairLogList }) }}
    >
      <KVHighlightText
        b4
        weight="400"
        text={`전체 정비 금액은 ${total}원이에요`}
        highlightText={total}
        highlightWeight="700"
        containerStyle={styles.total}
      />
      {repairLogList.map((line) => (
        <RepairPriceInputCard
          key={line.inspectionItemId ?? 0}
          icon={repairIcon(line.item)}
          name={line.item}
          price={line.amount}
          onChangePrice={(price) =>
            setPriced(repairLogList.map((one) => (one === line ? { ...line, amount: price } : one)))
          }
          onFocus={(y) => {
            focusedAt.current = y;
          }}
          style={styles.price}
        />
      ))}
    </StepView>
  );
}
