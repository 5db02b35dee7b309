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
import type { AgreementRecord } from './agreementApi';
import { agreementQuery } from './queries';
import { type CardErrors, refusalOf } from './refusals';

const AGREEMENTS = agreementQuery.getAgreementList();
const USER_AGREEMENTS = agreementQuery.getUserAgreementList();

/**
 * Returns a function that tells whether the user has agreed already, or there is nothing to agree to. It waits until the
 * agreements have loaded. One consent is enough: the sheet always sends all of them together.
 */
function useHasAgreed() {
  const { data } = combineQueries({ agreements: useQuery(AGREEMENTS), consents: useQuery(USER_AGREEMENTS) });
  return async () => {
    const { agreements, consents } = data ?? {
      agreements: await queryClient.ensureQueryData(AGREEMENTS),
      consents: await queryClient.ensureQueryData(USER_AGREEMENTS),
    };
    // One list may have the ids as texts, the other as numbers.
    const givenIds = consents.flatMap(({ agreementId, agreedAt }) => (agreedAt ? String(agreementId) : []));
    return agreements.length === 0 || agreements.some(({ id }) => givenIds.includes(String(id)));
  };
}

/** Asks for the user's consent if it is missing, then registers the card. */
export function useCardRegistration(card: CardRegistrationRequest) {
  const hasAgreed = useHasAgreed();
  const { isStillOnTop } = useScreenStatus();
  const registration = useWrite(paymentQuery.registerCard);
  const consent = useWrite(agreementQuery.registerAgreement());
  /** The user may correct the card until it is sent. */
  const latestCard = useRef(card);
  latestCard.current = card;
  const [errors, setErrors] = useState<CardErrors>({});
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const isSheetStillOpen = useRef(isSheetOpen);
  isSheetStillOpen.current = isSheetOpen;
  const [agreedIds, setAgreedIds] = useState<AgreementRecord['id'][]>([]);
  const [hasConsentFailed, setHasConsentFailed] = useState(false);
  // `isWriting` cannot lock the fields: it is also true while a card from an earlier form is still being sent.
  const { lock, lockWhile } = useFormLock();

  const register = () => {
    setErrors({});
    return lockWhile(() =>
      registration.write(latestCard.current, {
        onSuccess: () => {
          goBack();
          Toast.info('manage', { text: '카드를 등록했어요' });
        },
        onError: (error) => {
          // The ticks stay, unlike in `onClose`: the next try may have to open the sheet again.
          setIsSheetOpen(false);
          const { errors: fieldErrors, dialog } = refusalOf(error);
          if (fieldErrors) setErrors(fieldErrors);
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
      // If the agreements cannot be loaded, the user is asked to agree again.
      const isAgreed = await hasAgreed().catch(() => false);
      // The user has left the form meanwhile and no longer wants to register the card.
      if (!isStillOnTop()) return undefined;
      return isAgreed ? register() : setIsSheetOpen(true);
    },
    agreementSheet: {
      visible: isSheetOpen,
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
            onSuccess: () => isSheetStillOpen.current && register(),
            onError: () => setHasConsentFailed(true),
          },
        );
      },
      onClose: () => {
        setIsSheetOpen(false);
        setAgreedIds([]);
      },
    },
  };
}
