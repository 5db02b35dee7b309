import type { AreaInputField } from '@/design-system/KVAreaTextInput';
import { useKVStyles } from '@/design-system/scaling';
import { replacePart } from './cardForm';

const DIGIT_FIELD = { keyboardType: 'numeric', textAlign: 'center' } as const;

/** Fields for the four groups of a card's number. */
export function useNumberInputs(number: readonly string[], onChange: (number: string[]) => void): AreaInputField[] {
  const { adjustScale } = useKVStyles();
  return number.map((value, index) => ({
    ...DIGIT_FIELD,
    value,
    onTextChanged: (text) => onChange(replacePart(number, index, text)),
    placeholder: '0000',
    maxLength: 4,
    // Room for four of the widest digit.
    inputStyle: { width: adjustScale(47) },
  }));
}

/** Fields for month and year. */
export const expiryInputs = (expiry: readonly string[], onChange: (expiry: string[]) => void): AreaInputField[] =>
  expiry.map((value, index) => ({
    ...DIGIT_FIELD,
    value,
    onTextChanged: (text) => onChange(replacePart(expiry, index, text)),
    placeholder: index === 0 ? 'MM' : 'YY',
    maxLength: 2,
  }));
