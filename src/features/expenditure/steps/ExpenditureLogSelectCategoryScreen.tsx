import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { ListSelectableLabel } from '@/design-system/ListSelectableLabel';
import { EXPENDITURE_LOG_CATEGORY_LIST, type ExpenditureType } from '../categories';
import { openNextStep } from './openNextStep';
import { StepView } from './StepView';

const nextStepOf = (type: ExpenditureType) => {
  if (type === 'INSURANCE_VEHICLE') return 'ExpenditureLogSelectInsurance';
  return type === 'REPAIR' ? 'ExpenditureLogSelectRepair' : 'ExpenditureLogAmountWrite';
};

export default function ExpenditureLogSelectCategoryScreen({ route }: ScreenProps<'ExpenditureLogSelectCategory'>) {
  const step = route.params ?? {};
  const [selectedType, setSelectedType] = useState(step.form?.expenditureType);
  const submit = () => {
    if (!selectedType) return;
    const form = { ...step.form, expenditureType: selectedType };
    return step.onSubmit ? step.onSubmit(form) : openNextStep(nextStepOf(selectedType), step, form);
  };
  return (
    <StepView title={'지출 분류를\n선택해 주세요'} button={{ text: '다음', disabled: !selectedType, onPress: submit }}>
      {EXPENDITURE_LOG_CATEGORY_LIST.map(({ id, text, icon }) => (
        <ListSelectableLabel
          key={id}
          text={text}
          icon={icon}
          pictureSize={32}
          selected={id === selectedType}
          onPress={() => setSelectedType(id)}
        />
      ))}
    </StepView>
  );
}
