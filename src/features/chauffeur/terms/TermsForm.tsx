import { useState } from 'react';
import { ScrollView } from 'react-native';
import { goBack, push } from '@/core/navigation';
import { KVButton } from '@/design-system/KVButton';
import { useKVStyles } from '@/design-system/scaling';
import { KVAgreeCheckBox } from '@/features/account/shared';
import { showChauffeurError } from '../chauffeurError';
import type { DrivingAgentTermRecord } from '../drivingAgentApi.types';
import { useRegisterCurrentUser } from './registration';

/** The user agrees to the terms one by one or to all at once. The service needs all of them. */
export function TermsForm({ terms }: { terms: DrivingAgentTermRecord[] }) {
  const [agreedCodes, setAgreedCodes] = useState<ReadonlySet<string>>(new Set());
  const register = useRegisterCurrentUser();
  const { adjustScale, basePadding } = useKVStyles();
  const hasAgreedToAll = terms.every(({ code }) => agreedCodes.has(code));

  const toggle = (code: string) => {
    const newCodes = new Set(agreedCodes);
    if (!newCodes.delete(code)) newCodes.add(code);
    setAgreedCodes(newCodes);
  };
  return (
    <>
      <ScrollView contentContainerStyle={{ paddingHorizontal: basePadding, paddingVertical: adjustScale(12) }}>
        <KVAgreeCheckBox
          type="entire"
          text="전체 동의"
          checked={hasAgreedToAll}
          onCheck={() => setAgreedCodes(new Set(hasAgreedToAll ? [] : terms.map(({ code }) => code)))}
        />
        {terms.map(({ code, title, description }) => (
          <KVAgreeCheckBox
            key={code}
            type="required"
            text={title}
            checked={agreedCodes.has(code)}
            onCheck={() => toggle(code)}
            onTermsOpen={() => push('DrivingAgentTermsDetail', { termsTitle: title, termsDesc: description })}
          />
        ))}
      </ScrollView>
      <KVButton
        text="동의하기"
        disabled={!hasAgreedToAll}
        onPress={() =>
          register(
            terms.map(({ code }) => ({ id: code, status: agreedCodes.has(code) })),
            { onSuccess: goBack, onError: showChauffeurError },
          )
        }
      />
    </>
  );
}
