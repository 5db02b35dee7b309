import { useQuery } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { combineQueries } from '@/api/combineQueries';
import { queryClient } from '@/api/queryClient';
import { useWrite } from '@/api/useWrite';
import { goBack } from '@/core/navigation';
import { useScreenStatus } from '@/core/useScreenStatus';
import { GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { Toast } from '@/design-system/Toast';
import { useFormLock } from '@/design-system/useFormLock';
import type { CardRegistrationRequest } from '../cards/paymentApi';
import { paymentQuery } from '../cards/queries';
import { agreementQuery } from './queries';
import { type CardErrors, refusalOf } from './refusals';

const AGREEMENTS = agreementQuery.getAgreementList();
const OWN_AGREEMENTS = agreementQuery.getUserAgreementList();

/** Returns a function that tells whether the user has agreed already. It waits if that has not loaded yet. */
function useAgreed() {
  const { data } = combineQueries({ agreements: useQuery(AGREEMENTS), own: useQuery(OWN_AGREEMENTS) });
  return async () => {
    const { agreements, own } = data ?? {
      agreements: await queryClient.ensureQueryData(AGREEMENTS),
      own: await queryClient.ensureQueryData(OWN_AGREEMENTS),
    };
    return agreements.some(({ id }) => own.some(({ agreementId, agreedAt }) => agreementId === id && agreedAt));
  };
}

/** Asks for the user's consent if it is missing, then registers the card. */
export function useCardRegistration(card: CardRegistrationRequest) {
  const hasAgreed = useAgreed();
  const { isStillOnTop } = useScreenStatus();
  const registration = useWrite(paymentQuery.registerCard);
  const consent = useWrite(agreementQuery.registerAgreement());
  /** The user may correct the card until it is sent. */
  const latest = useRef(card);
  latest.current = card;
  const [errors, setErrors] = useState<CardErrors>({});
  const [isAsking, setIsAsking] = useState(false);
  const isStillAsking = useRef(isAsking);
  isStillAsking.current = isAsking;
  const [agreedIds, setAgreedIds] = useState<number[]>([]);
  const [hasConsentFailed, setHasConsentFailed] = useState(false);
  // Not by `isWriting`: another card may still be on its way from a form that the user has left.
  const { lock, sending } = useFormLock();

  const register = () => {
    setErrors({});
    return sending(() =>
      registration.write(latest.current, {
        onSuccess: () => {
          goBack();
          Toast.info('manage', { text: '카드를 등록했어요' });
        },
        onError: (error) => {
          // The agreements stay ticked for the next try.
          setIsAsking(false);
          const { errors: lines, dialog } = refusalOf(error);
          if (lines) setErrors(lines);
          else GlobalBaseModal.open(dialog);
        },
      }),
    );
  };

  return {
    errors,
    /** For the fields' style. */
    lock,
    submit: async () => {
      // If it cannot be found out whether the user has agreed, the user is asked again.
      const isAgreed = await hasAgreed().catch(() => false);
      // A user who has left the form meanwhile has given the card up.
      if (!isStillOnTop()) return undefined;
      return isAgreed ? register() : setIsAsking(true);
    },
    agreementSheet: {
      visible: isAsking,
      agreedIds,
      setAgreedIds,
      error: hasConsentFailed,
      isLoading: consent.isWriting || registration.isWriting,
      onPress: () => {
        setHasConsentFailed(false);
        return consent.write(
          agreedIds.map((agreementId) => ({ agreementId, isAgree: true })),
          {
            // No card is registered if the user has closed the sheet meanwhile.
            onSuccess: () => isStillAsking.current && register(),
            onError: () => setHasConsentFailed(true),
          },
        );
      },
      onClose: () => {
        setIsAsking(false);
        setAgreedIds([]);
      },
    },
  };
}
