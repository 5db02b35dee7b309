import { useEffect, useRef, useState } from 'react';
import { useProfile } from '@/api/queries/profile';
import type { FieldInputRef } from '@/design-system/FieldInput';
import { keyboard } from '@/platform/keyboard';
import { birthDate, type CardField, type CardForm, EMPTY_FORM, nextField, scannedParts } from './cardForm';

type ScanResult = { cardNumber?: string; expiryDate?: string };

/** Milliseconds in which the screen slides in. Before its end, a focused field would not open the keyboard. */
const SCREEN_TRANSITION = 300;

type Focusable = Pick<FieldInputRef, 'focus'>;

/**
 * The form's values. When a field is full, the focus moves to the next one. A scanned card fills the form, then
 * `onScanFilled` is called.
 */
export function useCardForm({ cardNumber, expiryDate }: ScanResult, onScanFilled: () => void) {
  const { profile } = useProfile();
  const [typedForm, setTypedForm] = useState(EMPTY_FORM);
  const form: CardForm = { ...typedForm, ownerIdentifier: typedForm.ownerIdentifier ?? birthDate(profile?.birthday) };
  /** Includes changes that are not drawn yet: two may come at once. */
  const latestForm = useRef(form);
  latestForm.current = form;
  const fields = useRef<Partial<Record<CardField, Focusable | null>>>({});

  const change = (part: Partial<CardForm>) => {
    const previousForm = latestForm.current;
    latestForm.current = { ...previousForm, ...part };
    setTypedForm((currentForm) => ({ ...currentForm, ...part }));
    const field = nextField(previousForm, latestForm.current);
    if (field) fields.current[field]?.focus();
    else if (field === null) keyboard.dismiss();
  };

  const fillInScan = useRef(() => {});
  fillInScan.current = () => {
    change(scannedParts({ cardNumber, expiryDate }));
    onScanFilled();
  };
  useEffect(() => {
    if (!cardNumber && !expiryDate) return undefined;
    const timer = setTimeout(() => fillInScan.current(), SCREEN_TRANSITION);
    return () => clearTimeout(timer);
  }, [cardNumber, expiryDate]);

  return {
    form,
    change,
    fieldRef: (name: CardField) => (field: Focusable | null) => {
      fields.current[name] = field;
    },
  };
}
