import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { ListSelectableLabel } from '@/design-system/ListSelectableLabel';
import { EXPENDITURE_LOG_CATEGORY_LIST, type ExpenditureType } from '../categories';
import { goOn } from './goOn';
import { StepView } from './StepView';

const nextStep = (type: ExpenditureType) => {
  if (type === 'INSURANCE_VEHICLE') return 'ExpenditureLogSelectInsurance';
  return type === 'REPAIR' ? 'ExpenditureLogSelectRepair' : 'ExpenditureLogAmountWrite';
};

export default function ExpenditureLogSelectCategoryScreen({ route }: ScreenProps<'ExpenditureLogSelectCategory'>) {
  const step = route.params ?? {};
  const [chosen, setChosen] = useState(step.form?.expenditureType);
  const submit = () => {
    if (!chosen) return;
    const form = { ...step.form, expenditureType: chosen };
    return step.onSubmit ? step.onSubmit(form) : goOn(nextStep(chosen), step, form);
  };
  return (
    <StepView title={'지출 분류를\n선택해 주세요'} button={{ text: '다음', disabled: !chosen, onPress: submit }}>
      {EXPENDITURE_LOG_CATEGORY_LIST.map(({ id, text, icon }) => (
        <ListSelectableLabel
          key={id}
          text={text}
          icon={icon}
          pictureSize={32}
          selected={id === chosen}
          onPress={() => setChosen(id)}
        />
      ))}
    </StepView>
  );
}
