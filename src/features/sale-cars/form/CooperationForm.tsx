import { FeedbackMessage } from '@/design-system/FeedbackMessage';
import { KVDropDown } from '@/design-system/KVDropDown';
import { KVRadioButtonBar } from '@/design-system/KVRadioButtonBar';
import { RowView } from '@/design-system/RowView';
import { FieldGroup } from './FieldGroup';
import { NewCarRadioButton } from './NewCarRadioButton';
import {
  ANNUAL_MILAGE_LIST,
  IMMEDIATELY_INSURANCE_AGE_LIST,
  LEASE_RENT_PAY_METHOD_LIST,
  type Row,
  type WarrantyId,
} from './terms';

export type CooperationFormProps = {
  contractPeriod?: Row;
  insuranceAge?: Row;
  annualMilage?: Row;
  /** The warranty condition: deposit or advance payment. */
  payMethod?: Row;
  /** The percentage of the price that is paid as the deposit or in advance. */
  deposit?: Row;
  /** Opens the list of contract periods. */
  onOpenContactPeriod: () => unknown;
  onOpenDepositList: () => unknown;
  onSelectPayMethod: (id: WarrantyId) => unknown;
  onSelectInsuranceAge: (row: Row) => unknown;
  onSelectAnnualMilage: (row: Row) => unknown;
};

const TERMS_NOTICE = { type: 'info', text: '조건 변경 시 월 납입금액이 변경될 수 있습니다.' };

/** The terms of a lease or rental. */
export const CooperationForm = (props: CooperationFormProps) => (
  <>
    <FieldGroup label="보증조건" isRequired>
      <KVRadioButtonBar
        isDark
        buttonList={LEASE_RENT_PAY_METHOD_LIST}
        selectedId={props.payMethod?.id as WarrantyId}
        onSelect={props.onSelectPayMethod}
      />
      <KVDropDown placeholder="보증조건 선택" value={props.deposit?.text} onPress={props.onOpenDepositList} />
      <FeedbackMessage feedback={TERMS_NOTICE} />
    </FieldGroup>
    <KVDropDown
      label="계약기간"
      isRequired
      placeholder="계약기간 선택"
      value={props.contractPeriod?.text}
      onPress={props.onOpenContactPeriod}
    />
    <FieldGroup label="보험연령" isRequired>
      <RowView gap={8}>
        {IMMEDIATELY_INSURANCE_AGE_LIST.map((row) => (
          <NewCarRadioButton
            key={row.id}
            item={row}
            isWide
            isSelected={row === props.insuranceAge}
            onPress={props.onSelectInsuranceAge}
          />
        ))}
      </RowView>
    </FieldGroup>
    <FieldGroup label="주행거리" isRequired>
      {ANNUAL_MILAGE_LIST.map((row) => (
        <NewCarRadioButton
          key={row.id}
          item={row}
          isSelected={row === props.annualMilage}
          onPress={props.onSelectAnnualMilage}
        />
      ))}
    </FieldGroup>
  </>
);
