import { KVTextInput } from '@/design-system/KVTextInput';

type Props = { value: string; onChange: (digits: string) => void };

export const DrivingYearsInput = ({ value, onChange }: Props) => (
  <KVTextInput
    label="운전경력"
    placeholder="운전 경력"
    unit="년"
    keyboardType="number-pad"
    inputMode="numeric"
    value={value}
    onChangeText={(text) => onChange(text.replace(/\D/g, ''))}
  />
);
