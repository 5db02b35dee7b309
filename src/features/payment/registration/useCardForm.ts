import { useEffect, useRef, useState } from 'react';
import { useProfile } from '@/api/queries/profile';
import type { FieldInputRef } from '@/design-system/FieldInput';
import { keyboard } from '@/platform/keyboard';
import { birthDate, type CardField, type CardForm, EMPTY_FORM, fieldAfter, scannedParts } from './cardForm';

type Scanned = { cardNumber?: string; expiryDate?: string };

/** Milliseconds that the screen takes to appear: before that, a focused field would not open the keyboard. */
const APPEARANCE = 300;

type Focusable = Pick<FieldInputRef, 'focus'>;

/**
 * The card that is being typed. The focus moves by itself from each full part to the next. `onTaken` is called when a
 * scanned card has been filled in.
 */
export function useCardForm({ cardNumber, expiryDate }: Scanned, onTaken: () => void) {
  const { profile } = useProfile();
  const [typed, setTyped] = useState(EMPTY_FORM);
  const form: CardForm = { ...typed, owner: typed.owner ?? birthDate(profile?.birthday) };
  const latest = useRef(form);
  latest.current = form;
  const fields = useRef<Partial<Record<CardField, Focusable | null>>>({});

  const change = (part: Partial<CardForm>) => {
    const before = latest.current;
    latest.current = { ...before, ...part };
    setTyped((now) => ({ ...now, ...part }));
    const next = fieldAfter(before, latest.current);
    if (next) fields.current[next]?.focus();
    else if (next === null) keyboard.dismiss();
  };

  const takeScan = useRef(() => {});
  takeScan.current = () => {
    change(scannedParts({ cardNumber, expiryDate }));
    onTaken();
  };
  useEffect(() => {
    if (!cardNumber && !expiryDate) return undefined;
    const timer = setTimeout(() => takeScan.current(), APPEARANCE);
    return () => clearTimeout(timer);
  }, [cardNumber, expiryDate]);

  return {
    form,
    change,
    /** For the field's `ref`. */
    field: (name: CardField) => (field: Focusable | null) => {
      fields.current[name] = field;
    },
  };
}
