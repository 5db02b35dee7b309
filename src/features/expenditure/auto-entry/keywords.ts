import { REFUEL_PAYMENT_KEYWORD } from './stationNames';

/**
 * Card issuers, banks and pay apps, and general words such as "은행" for those that are not listed. If a notice contains
 * several, the one that comes first in this list counts.
 */
export const PAYMENT_COMPANY_KEYWORD = [
  '삼성',
  '현대',
  '신한',
  'KB',
  'NH',
  '농협',
  '우리',
  '하나',
  '롯데',
  '카카오뱅크',
  'BC',
  'IBK',
  'KEB',
  '은행',
  '페이',
  '뱅킹',
  'i-ONE',
  'BNK',
  '신협',
  'MG',
  '수협',
];

const REPAIR_PAYMENT_KEYWORD = [
  '정비소',
  '자동차검사',
  '블루핸즈',
  '기아오토큐',
  '현대자동차 센터',
  '기아 서비스센터',
  '쉐보레 서비스센터',
  '자동차 서비스',
  '튜닝',
  '카센터',
  '모터스',
  '타이어',
  '오토',
  '자동차공업사',
  '자동차',
  '게라지',
  '카메오랩',
  '카식스',
  '티스테이션',
  '공임나라',
  '미쉐린',
];
const PARKING_PAYMENT_KEYWORD = ['주차', '모두컴퍼니', '파킹클라우드'];
const WASHING_PAYMENT_KEYWORD = ['세차', '디테일링', '와이퍼', '워시'];

/** Words in the names of each category's shops. The categories are tried in this order. */
export const SHOP_KEYWORDS = {
  REFUEL: REFUEL_PAYMENT_KEYWORD,
  REPAIR: REPAIR_PAYMENT_KEYWORD,
  PARKING: PARKING_PAYMENT_KEYWORD,
  WASHING: WASHING_PAYMENT_KEYWORD,
};

/** Words of a notice that money was paid, refused or given back. */
const PAYMENT_APPROVE_KEYWORD = ['승인', '승인거절', '취소', '결제', '출금'];

/**
 * The same words, and "사용", unless they belong to an offer ("결제하면"), a bill ("결제일", "결제대금") or a balance
 * ("사용 가능").
 */
export const PAYMENT_WORD = new RegExp(
  `(${PAYMENT_APPROVE_KEYWORD.join('|')}|사용)(?!하면|하시면|하세요| ?시 |일(?!시)| ?대금| ?가능)`,
);

/** Words of a refused payment. Below an approval they only advise: "승인거절 문의 1588-0000". */
export const REFUSAL = new RegExp(
  [
    // In "승인거절" and "승인이 한도초과로" the first word belongs to the refusal.
    '(승인이? ?(이용 ?|요청이? ?|처리 ?)?)?(거절|실패|(잔액|한도|잔고) ?(부족|초과))|미승인|(승인|결제|사용|이용|거래) ?불가',
    '승인 ?정지(?! ?(신청|요청|문의))|(승인|결제) ?오류(?=[\\s\\S]*\\d원|입니다|\\s*$)',
    // "결제가 정상적으로 되지 않았습니다", "승인 처리되지 않음", "결제 안됨".
    '(승인|결제)[이가]? ?(정상적으로 ?|정상 ?|처리 ?|처리가 ?)?(되지 ?않(았(?!을|다면)|습|음|아)|안 ?(됨|됐[습어]|되었[습어]))|(승인|결제)[을를]? ?(완료)?하지 ?못했(습|어)',
  ].join('|'),
);

/**
 * The end of a payment told as a fact, which holds wherever it stands. Advice tells it as possible ("거절될 수 있습니다", "되지
 * 않았음에도"), and other matters may fail too ("적립에 실패했습니다"). "결제하지 않았어요" is the button of who has not paid.
 */
export const TOLD_REFUSAL = new RegExp(
  [
    '승인 ?[([]거절[)\\]]|승인 ?결과 ?: ?거절',
    // "승인 건이 거절되었습니다", "결제가 정상적으로 처리되지 않았습니다", "한도초과로 결제를 완료하지 못했어요".
    '(?<!포인트[가-힣 ]{0,5})(승인|결제|거래|(한도|잔액|잔고) ?(초과|부족으)로)(이루어|이|가|을|를|에| |건|요청|처리|시도|정상적으로|정상|완료|승인|결제|거래|(한도|잔액|잔고) ?(초과|부족으)로){0,8}(거절(되었|됐|했|하였)|실패(했|하였|되었|됐)|[되지]지 ?(않았|못했)|하지 ?못했)(습니다|어요)(?![가-힣?])',
    '(?<![이가] ?)완료되지 ?않았(습니다|어요)(?![가-힣?])',
  ].join('|'),
);

/**
 * Future bills, savings ("적금", but not the card's total: "누적금액") and advertisements, which also name companies, shops and
 * amounts.
 */
export const NOT_A_PAYMENT =
  /(결제|출금|납부|청구) ?예정|이용 ?대금[\s\S]*출금(될 ?예정| ?안내)|(^|[^누])적금|\(광고\)/;

/**
 * What may follow an approval in its notice: the bill of a month, such as "이번달 결제 1,204,500원" or "결제예정금액 812,300원", the day of
 * that bill, and the monthly part of an instalment ("3개월 … 월 160,000원"). The look-ahead spares long texts the search for "개월".
 */
export const ADDITIONS =
  /((이번 ?달|다음 ?달|\d월) ?결제|결제 ?예정)\D{0,8}[\d,]+원|(결제|출금|청구) ?예정일|이용 ?대금|(?=월 ?\d)(?<=개월[\s\S]*[^\d개])월 ?[\d,]+원/g;
