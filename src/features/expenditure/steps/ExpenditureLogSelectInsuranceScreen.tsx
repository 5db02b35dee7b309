import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { insurersQuery } from '@/api/queries/insurers';
import type { ScreenProps } from '@/core/navigation';
import { InsurerPicture } from '@/design-system/InsurerPicture';
import { KVRadioButtonBar } from '@/design-system/KVRadioButtonBar';
import { ListSelectableLabel } from '@/design-system/ListSelectableLabel';
import { QueryView } from '@/design-system/QueryView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { CAR_SERVICE_SHOP_ID_PREFIX, EXPENDITURE_LOG_CATEGORY } from '../categories';
import { EXPENDITURE_LOG_INSURANCE_ETC } from '../insurers';
import { openNextStep } from './openNextStep';
import { StepView } from './StepView';

const INSURANCE_TYPE_OPTIONS = [
  { id: 'INSURANCE_VEHICLE', text: '자동차 보험' },
  { id: 'INSURANCE_DRIVER', text: '운전자 보험' },
] as const;

const createStyles = ({ adjustScale, basePadding }: StyleValues) => ({
  kinds: { marginHorizontal: basePadding, marginBottom: adjustScale(12) },
});

export default function ExpenditureLogSelectInsuranceScreen({ route }: ScreenProps<'ExpenditureLogSelectInsurance'>) {
  const step = route.params ?? {};
  const { styles } = useResponsiveStyle(createStyles);
  const insurers = useQuery(insurersQuery);
  const [kind, setKind] = useState<(typeof INSURANCE_TYPE_OPTIONS)[number]['id']>(
    step.form?.expenditureType === 'INSURANCE_DRIVER' ? 'INSURANCE_DRIVER' : 'INSURANCE_VEHICLE',
  );
  const [insurerId, setInsurerId] = useState<number>();
  const submit = () => {
    const form = {
      ...step.form,
      expenditureType: kind,
      carServiceShopId: CAR_SERVICE_SHOP_ID_PREFIX.INSURANCE + insurerId,
      // A suggestion for a new entry. In a form that has a value already, `InsurerField` keeps that one.
      isMonthlyExpenditure: true,
    };
    return step.onSubmit ? step.onSubmit(form) : openNextStep('ExpenditureLogAmountWrite', step, form);
  };
  return (
    <StepView
      title={'보험사를\n선택해 주세요'}
      button={{ text: '다음', disabled: insurerId === undefined, onPress: submit }}
    >
      <KVRadioButtonBar
        isDark
        buttonList={INSURANCE_TYPE_OPTIONS}
        selectedId={kind}
        onSelect={setKind}
        containerStyle={styles.kinds}
      />
      <QueryView query={insurers} errorSubject="보험사 목록을">
        {(list) =>
          [...list, EXPENDITURE_LOG_INSURANCE_ETC].map((insurer) => (
            <ListSelectableLabel
              key={insurer.insuranceCompanyId}
              text={insurer.name}
              picture={
                <InsurerPicture logo={insurer.logoCopy} icon={EXPENDITURE_LOG_CATEGORY.INSURANCE_VEHICLE.icon} />
              }
              selected={insurer.insuranceCompanyId === insurerId}
              onPress={() => setInsurerId(insurer.insuranceCompanyId)}
            />
          ))
        }
      </QueryView>
    </StepView>
  );
}
