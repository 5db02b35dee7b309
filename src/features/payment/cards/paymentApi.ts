import { kavrinUrl } from '@/api/clients';
import { list, path, readReply } from '@/api/rest/wire';

export type CreditCardRecord = {
  cardUid: string;
  /** Issuer and product. */
  cardName: string;
  /** With most digits hidden: "1234-****-****-5678". */
  cardNumber: string;
  cardLogoUri: string;
  /** A picture of the card. */
  cardImageUri: string;
};

/** "PC": a personal card; "CC": a company card with the user's name on it; "CCP": a company card without a name. */
export type CardType = 'PC' | 'CC' | 'CCP';

export type CardRegistrationRequest = {
  cardNumber1: string;
  cardNumber2: string;
  cardNumber3: string;
  cardNumber4: string;
  cardType: CardType;
  /** The first two digits of the PIN. */
  cardPassword: string;
  expirationMonth: string;
  /** Two digits. */
  expirationYear: string;
  /** The birth date as YYMMDD; for "CCP" the company's number with its hyphens. */
  ownerIdentifier: string;
};

/** Each function resolves to the whole reply. A refused card gets a `ProblemDetailsError` with the gateway's code. */
export const paymentApi = {
  getCardList: () => readReply(kavrinUrl.get('/payment-method/cards'), list<CreditCardRecord>()),
  registerCard: (card: CardRegistrationRequest) => kavrinUrl.post('/payment-method/cards', card),
  deleteCard: ({ cardUid }: Pick<CreditCardRecord, 'cardUid'>) =>
    kavrinUrl.delete(path`/payment-method/cards/${cardUid}`),
};
