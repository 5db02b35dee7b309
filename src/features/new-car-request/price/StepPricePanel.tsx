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
  /** The breakdown has been opened. */
  onOpen?: () => unknown;
  /** The panel lies over the page's end: the page needs so many points of room there. */
  onRoom: (height: number) => unknown;
};

/** The car's price so far, right above the button of a step. */
export function StepPricePanel({ car, isWithoutOptions, isHidden, onOpen, onRoom, ...panel }: Props) {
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
      onLayout={({ nativeEvent }) => onRoom(nativeEvent.layout.height)}
    />
  );
}
