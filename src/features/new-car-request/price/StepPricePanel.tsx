import { useState } from 'react';
import { expectedPriceOf, priceListOf } from './carPrice';
import { NewCarPricePanel } from './NewCarPricePanel';

type Props = {
  car: Parameters<typeof expectedPriceOf>[0];
  /** Options are chosen in a later step. */
  isWithoutOptions?: boolean;
  fuelType?: string;
  hasNotPriceOptions?: boolean;
  isDomestic?: boolean;
  /** While something is typed. */
  isHidden?: boolean;
  /** Its parts are shown now. */
  onOpen?: () => unknown;
};

/** What the car comes to so far, right above the button of a step. */
export function StepPricePanel({ car, isWithoutOptions = false, isHidden = false, onOpen, ...panel }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  if (isHidden) return null;
  const { optionPrice, ...prices } = priceListOf(car);
  return (
    <NewCarPricePanel
      {...panel}
      hasTopRound
      bottom={80}
      totalPrice={expectedPriceOf(car)}
      totalPriceList={isWithoutOptions ? prices : { ...prices, optionPrice }}
      isOpen={isOpen}
      onPress={() => {
        if (!isOpen) onOpen?.();
        setIsOpen(!isOpen);
      }}
    />
  );
}
