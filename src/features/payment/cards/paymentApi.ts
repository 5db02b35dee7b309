import { kavrinUrl } from '@/api/clients';
import { label, list, optional, type Reply, text } from '@/api/rest/shapes';
import { path, readReply } from '@/api/rest/wire';

const creditCard = {
  cardUid: text,
  /** Issuer and product. */
  cardName: label,
  /** With most digits hidden: "1234-****-****-5678". */
  cardNumber: label,
  cardLogoUri: optional(text),
  /** A picture of the card. */
  cardImageUri: optional(text),
};
export type CreditCardRecord = Reply<typeof creditCard>;

/** A card without a name is called by its number. */
export const cardNameOf = ({ cardName, cardNumber }: CreditCardRecord) => cardName || cardNumber || '이름 없는 카드';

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
  getCardList: () => readReply(kavrinUrl.get('/payment-method/cards'), list(creditCard)),
  registerCard: (card: CardRegistrationRequest) => kavrinUrl.post('/payment-method/cards', card),
  deleteCard: ({ cardUid }: Pick<CreditCardRecord, 'cardUid'>) =>
    kavrinUrl.delete(path`/payment-method/cards/${cardUid}`),
};
