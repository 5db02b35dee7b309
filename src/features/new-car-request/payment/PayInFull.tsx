import { addCommas } from '@/core/format';
import { KVTextInput } from '@/design-system/KVTextInput';
import { HopeAcceptanceRegion } from '../region/HopeAcceptanceRegion';
import type { PaymentSectionProps } from './paymentForm';

export const PayInFull = ({ paymentForm, expectedCarPrice, onChangeForm }: PaymentSectionProps) => (
  <>
    <KVTextInput label="결제금액" isRequired editable={false} value={`${addCommas(expectedCarPrice)}원`} />
    <HopeAcceptanceRegion
      hopeAcceptanceRegion={paymentForm.hopeAcceptanceRegion}
      onSelect={(hopeAcceptanceRegion) => onChangeForm({ hopeAcceptanceRegion })}
    />
  </>
);
