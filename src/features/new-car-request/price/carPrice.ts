import { addCommas, formatMillions } from '@/core/format';
import type { ExternalColor, NewCarWizardParams, OptionItem } from '../routes';

type Car = Pick<NewCarWizardParams<'selectedGrade'>, 'selectedGrade'> & {
  selectedExternalColor?: ExternalColor;
  selectedOptionList?: readonly OptionItem[];
};

export const FULL_OPTION = '풀옵션';

/** The price on the card of a model or grade; 0 means that the maker has not announced it. */
export const announcedPriceText = (won?: number) => (won ? `${formatMillions(won)}만원` : '차량가 미정');

const wonText = (amount: number) => `${addCommas(amount)}원`;
const sumOf = (options: readonly OptionItem[] = []) =>
  options.reduce((sum, { option_price }) => sum + (option_price ?? 0), 0);

/** The expected price in won. A price that is only named at the consultation counts as 0. */
export const expectedPriceOf = ({ selectedGrade, selectedExternalColor, selectedOptionList }: Car) =>
  (selectedGrade.price ?? 0) + (selectedExternalColor?.color_price ?? 0) + sumOf(selectedOptionList);

/** The parts of the expected price, as texts. */
export const priceListOf = ({ selectedGrade, selectedExternalColor, selectedOptionList = [] }: Car) => ({
  carBasicPrice: wonText(selectedGrade.price ?? 0),
  colorPrice: `+${wonText(selectedExternalColor?.color_price ?? 0)}`,
  // The full option is only selected alone.
  optionPrice: selectedOptionList[0]?.option_name.includes(FULL_OPTION)
    ? '상담 시 가격안내'
    : `+${wonText(sumOf(selectedOptionList))}`,
});
