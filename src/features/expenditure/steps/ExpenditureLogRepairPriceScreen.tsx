import { useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { addCommas } from '@/core/format';
import type { ScreenProps } from '@/core/navigation';
import { KVHighlightText } from '@/design-system/KVHighlightText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { RepairLog } from '../expenditureLogApi';
import { repairIcon } from '../repairItems';
import { finishSteps } from './openNextStep';
import { RepairPriceInputCard } from './RepairPriceInputCard';
import { StepView } from './StepView';

const createStyles = ({ adjustScale, basePadding }: StyleValues) => ({
  total: { paddingHorizontal: basePadding },
  price: { paddingHorizontal: basePadding, paddingTop: adjustScale(28) },
});

export default function ExpenditureLogRepairPriceScreen({ route }: ScreenProps<'ExpenditureLogRepairPrice'>) {
  const step = route.params ?? {};
  const { styles } = useResponsiveStyle(createStyles);
  const { amount: paidAmount, isAutoRegister, repairLogList: formLines = [] } = step.form ?? {};
  const initialAmount = paidAmount ?? 0;
  const [onlyLine] = formLines;
  // The price of the only item is what was paid.
  const initialLines =
    isAutoRegister && onlyLine?.amount === 0 && formLines.length === 1
      ? [{ ...onlyLine, amount: initialAmount }]
      : formLines;
  const [editedLines, setEditedLines] = useState<RepairLog[]>();
  const repairLogList = editedLines ?? initialLines;
  const sum = repairLogList.reduce((total, line) => total + line.amount, 0);
  // The amount of a payment notice stays until the user types a price.
  const amount = isAutoRegister && !editedLines && sum === 0 ? initialAmount : sum;
  const total = addCommas(amount);
  const changePrice = (changedLine: RepairLog, price: number) => {
    setEditedLines(repairLogList.map((line) => (line === changedLine ? { ...line, amount: price } : line)));
    step.onPriceChange?.(changedLine, price);
  };
  const scrollView = useRef<ScrollView>(null);
  const focusedY = useRef(0);
  return (
    <StepView
      ref={scrollView}
      // Brings the focused field into sight: the keyboard would cover the lower ones.
      onKeyboardDidShow={() => scrollView.current?.scrollTo({ y: focusedY.current })}
      title={'정비 항목별 금액을\n입력해 주세요'}
      button={{ text: '다음', onPress: () => finishSteps(step, { ...step.form, amount, repairLogList }) }}
    >
      <KVHighlightText
        b4
        weight="400"
        text={`전체 정비 금액은 ${total}원이에요`}
        highlightText={total}
        highlightWeight="700"
        containerStyle={styles.total}
      />
      {repairLogList.map((line, index) => (
        <RepairPriceInputCard
          // biome-ignore lint/suspicious/noArrayIndexKey: two lines may be equal, and none changes its place
          key={index}
          icon={repairIcon(line.item)}
          name={line.item}
          price={line.amount}
          onChangePrice={(price) => changePrice(line, price)}
          onFocus={(y) => {
            focusedY.current = y;
          }}
          style={styles.price}
        />
      ))}
    </StepView>
  );
}
