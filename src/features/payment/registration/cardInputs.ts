import type { AreaInputField } from '@/design-system/KVAreaTextInput';
import { useKVStyles } from '@/design-system/scaling';
import { replacePart } from './cardForm';

/** A tap on a full field selects its digits: what the user then types corrects it. */
const digitField = (value: string, maxLength: number) =>
  ({
    keyboardType: 'numeric',
    textAlign: 'center',
    value,
    maxLength,
    selectTextOnFocus: value.length === maxLength,
  }) as const;

/** Fields for the four groups of a card's number. */
export function useNumberInputs(number: readonly string[], onChange: (number: string[]) => void): AreaInputField[] {
  const { adjustScale } = useKVStyles();
  return number.map((value, index) => ({
    ...digitField(value, 4),
    onTextChanged: (text) => onChange(replacePart(number, index, text)),
    placeholder: '0000',
    // Room for four of the widest digit.
    inputStyle: { width: adjustScale(47) },
  }));
}

/** Fields for month and year. */
export const expiryInputs = (expiry: readonly string[], onChange: (expiry: string[]) => void): AreaInputField[] =>
  expiry.map((value, index) => ({
    ...digitField(value, 2),
    onTextChanged: (text) => onChange(replacePart(expiry, index, text)),
    placeholder: index === 0 ? 'MM' : 'YY',
  }));
