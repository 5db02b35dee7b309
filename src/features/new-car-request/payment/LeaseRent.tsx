import { useRef, useState } from 'react';
import type { BottomSheetHandle } from '@/design-system/KVBottomSheet';
import { KVDropDown } from '@/design-system/KVDropDown';
import { RadioBottomSheet } from '@/design-system/ui-kit';
import { RadioQuestion } from '../choices/RadioQuestion';
import {
  NEW_CAR_CONSULTING_LIST,
  NEW_CAR_CONTRACT_PERIOD_LIST,
  NEW_CAR_EMPLOYMENT_TYPE_LIST,
  NEW_CAR_INSURANCE_AGE_LIST,
} from '../constants';
import type { PaymentSectionProps } from './paymentForm';

const SHEETS = {
  contractPeriod: { headerTitle: '계약기간', buttonList: NEW_CAR_CONTRACT_PERIOD_LIST },
  employmentType: { headerTitle: '재직구분', buttonList: NEW_CAR_EMPLOYMENT_TYPE_LIST },
} as const;
type Field = keyof typeof SHEETS;

export function LeaseRent({ paymentForm, onChangeForm }: PaymentSectionProps) {
  const { insuranceAge, consultingMethod } = paymentForm;
  const sheet = useRef<BottomSheetHandle>(null);
  const [field, setField] = useState<Field>('contractPeriod');
  const [isOpen, setIsOpen] = useState(false);
  const renderDropDown = (name: Field) => (
    <KVDropDown
      label={SHEETS[name].headerTitle}
      isRequired
      placeholder={`${SHEETS[name].headerTitle} 선택`}
      value={paymentForm[name]?.text}
      onPress={() => {
        setField(name);
        setIsOpen(true);
      }}
    />
  );
  return (
    <>
      {renderDropDown('contractPeriod')}
      {renderDropDown('employmentType')}
      <RadioQuestion
        label="보험연령"
        buttonList={NEW_CAR_INSURANCE_AGE_LIST}
        selectedId={insuranceAge}
        onPress={(id) => onChangeForm({ insuranceAge: id })}
      />
      <RadioQuestion
        label="상담방식"
        buttonList={NEW_CAR_CONSULTING_LIST}
        selectedId={consultingMethod}
        onPress={(id) => onChangeForm({ consultingMethod: id })}
      />
      <RadioBottomSheet
        {...SHEETS[field]}
        containerRef={sheet}
        visible={isOpen}
        selectedId={paymentForm[field]?.id}
        onPressSelectButton={({ id, text }) => {
          onChangeForm({ [field]: { id: String(id), text } });
          sheet.current?.close();
        }}
        onClose={() => setIsOpen(false)}
      />
    </>
  );
}
