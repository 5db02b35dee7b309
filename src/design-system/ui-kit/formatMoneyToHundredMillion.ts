import { addCommas } from '@/core/format';

/** 150,000,000 becomes 1억 5,000만. Amounts below 10,000 are dropped. */
export function formatMoneyToHundredMillion(amount: number) {
  if (amount < 0) throw new RangeError('금액은 0 이상이어야 합니다.');
  const hundredMillions = Math.floor(amount / 100_000_000);
  const tenThousands = Math.floor((amount % 100_000_000) / 10_000);
  return [hundredMillions && `${hundredMillions}억`, tenThousands && `${addCommas(tenThousands)}만`]
    .filter(Boolean)
    .join(' ');
}

/** A car's price for cards and pages; 0 means that its maker has named none yet, below 0 that it is unknown. */
export function carPriceText(won: number) {
  if (won < 0) return '-';
  const amount = formatMoneyToHundredMillion(won);
  return amount ? `${amount}원` : '차량가 미정';
}
