import type { AreaInputField } from '@/design-system/KVAreaTextInput';
import { useKVStyles } from '@/design-system/scaling';
import { withPart } from './cardForm';

const digits = { keyboardType: 'numeric', textAlign: 'center' } as const;

/** The four groups of a card's number. */
export function useNumberInputs(number: readonly string[], onChange: (number: string[]) => void): AreaInputField[] {
  const { adjustScale } = useKVStyles();
  return number.map((value, index) => ({
    ...digits,
    value,
    onTextChanged: (text) => onChange(withPart(number, index, text)),
    placeholder: '0000',
    maxLength: 4,
    // Room for four of the widest digit.
    inputStyle: { width: adjustScale(47) },
  }));
}

/** Month and year. */
export const expiryInputs = (expiry: readonly string[], onChange: (expiry: string[]) => void): AreaInputField[] =>
  expiry.map((value, index) => ({
    ...digits,
    value,
    onTextChanged: (text) => onChange(withPart(expiry, index, text)),
    placeholder: index === 0 ? 'MM' : 'YY',
    maxLength: 2,
  }));
