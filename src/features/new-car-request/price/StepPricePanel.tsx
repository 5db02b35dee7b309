import { useState } from 'react';
import { expectedPriceOf, priceListOf } from './carPrice';
import { NewCarPricePanel } from './NewCarPricePanel';

type Props = {
  car: Parameters<typeof expectedPriceOf>[0];
  /** The breakdown has no row for options: they are chosen in a later step. */
  isWithoutOptions?: boolean;
  fuelType?: string;
  /** Whether a chosen option has no price: a note then says that the total leaves it out. */
  hasNotPriceOptions?: boolean;
  isDomestic?: boolean;
  isHidden?: boolean;
  onOpen?: () => unknown;
  /** Gets the panel's height in points. The panel covers the end of the page, which needs as much empty space there. */
  onHeightChange: (height: number) => unknown;
};

/** The price panel of a step, right above its button. */
export function StepPricePanel({ car, isWithoutOptions, isHidden, onOpen, onHeightChange, ...panel }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  if (isHidden) return null;
  const { optionPrice, ...prices } = priceListOf(car);
  return (
    <NewCarPricePanel
      {...panel}
      hasTopRound
      // The height of `NextButton`.
      bottom={80}
      totalPrice={expectedPriceOf(car)}
      totalPriceList={isWithoutOptions ? prices : { ...prices, optionPrice }}
      isOpen={isOpen}
      onPress={() => {
        if (!isOpen) onOpen?.();
        setIsOpen(!isOpen);
      }}
      onLayout={({ nativeEvent }) => onHeightChange(nativeEvent.layout.height)}
    />
  );
}
