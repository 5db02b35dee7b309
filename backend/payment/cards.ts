import { localSettings } from '@/core/settings.types';
import { MAX_REGISTRABLE_CARD } from '@/features/payment/cards/limits';
import type { CardRegistrationRequest, CreditCardRecord } from '@/features/payment/cards/paymentApi';
import { koreanDay } from '../day';
import { httpError } from '../httpError';
import { del, get, post } from '../route';
import { now } from '../world';
import type { StoredCard } from './stored';

const ISSUERS: Record<string, string> = {
  3: '현대카드',
  4: '신한카드',
  5: 'KB국민카드',
  6: '우리카드',
  9: 'BC카드',
};

/** Cards that the gateway always refuses, by their last four digits. */
export const REFUSED_CARDS: Record<string, { code: string; about: string }> = {
  '0112': { code: 'F112', about: '없는 카드번호' },
  '0113': { code: 'F113', about: '비밀번호나 카드 정보가 다름' },
  '0118': { code: 'F118', about: '등록할 수 없는 카드' },
  '0119': { code: 'F119', about: '등록할 수 없는 카드' },
  '0301': { code: 'F301', about: '유효기간이 지남' },
};

export const issuerOf = (number: string) => ISSUERS[number.charAt(0)] ?? '하나카드';

const refused = (errorCode: string) =>
  httpError(400, 'refused by the gateway', {
    type: `${localSettings('').PROBLEM_TYPE_HOST}/errors/NICE_PAY_API_ERROR`,
    errorCode,
  });

const shown = (card: StoredCard, origin: string): CreditCardRecord => ({
  cardUid: card.cardUid,
  cardName: card.cardName,
  cardNumber: card.cardNumber,
  cardLogoUri: new URL(`/files/card-logo/${encodeURIComponent(card.cardName)}.png`, origin).href,
  cardImageUri: new URL(`/files/card-face/${encodeURIComponent(card.cardName)}.png`, origin).href,
});

export const cardRoutes = [
  get('/api/main/payment-method/cards', ({ world, requireAccount, request }) => {
    const { id } = requireAccount();
    return world.payment.cards.filter(({ accountId }) => accountId === id).map((card) => shown(card, request.url));
  }),
  post('/api/main/payment-method/cards', ({ world, requireAccount, body }) => {
    const { id } = requireAccount();
    const card = body as CardRegistrationRequest;
    const groups = [card.cardNumber1, card.cardNumber2, card.cardNumber3, card.cardNumber4];
    const [first = '', last = ''] = [groups[0], groups[3]];
    const own = world.payment.cards.filter(({ accountId }) => accountId === id);
    if (own.length >= MAX_REGISTRABLE_CARD) throw refused('F900');
    if (!/^\d{15,16}$/.test(groups.join(''))) throw refused('F112');
    const hasExpired = `20${card.expirationYear}-${card.expirationMonth}` < koreanDay(now(world)).slice(0, 7);
    const code = REFUSED_CARDS[last]?.code ?? (hasExpired && 'F301');
    if (code) throw refused(code);
    const isWhole = /^\d{2}$/.test(card.cardPassword) && /^(0[1-9]|1[0-2])$/.test(card.expirationMonth);
    // "CCP" is a card that belongs to a company, whose business number identifies the owner; else a birth date does.
    const owner = card.cardType === 'CCP' ? /^\d{3}-\d{2}-\d{5}$/ : /^\d{6}$/;
    if (!isWhole || !owner.test(card.ownerIdentifier)) throw refused('F113');
    const cardNumber = `${first}-****-****-${last}`;
    if (own.some((one) => one.cardNumber === cardNumber)) throw refused('F201');
    world.payment.lastCard += 1;
    world.payment.cards.push({
      accountId: id,
      cardUid: `card-${world.payment.lastCard}`,
      cardName: issuerOf(first),
      cardNumber,
    });
    return new Response(null, { status: 201 });
  }),
  del('/api/main/payment-method/cards/:cardUid', ({ world, requireOwn, params }) => {
    const card = requireOwn(world.payment.cards.find(({ cardUid }) => cardUid === params.cardUid));
    world.payment.cards = world.payment.cards.filter((one) => one !== card);
    return new Response(null, { status: 204 });
  }),
];
