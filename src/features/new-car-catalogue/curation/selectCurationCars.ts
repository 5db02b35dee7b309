import { selectModelToCarCardProps } from '@/design-system/ui-kit';
import type { CarCardItem } from '@/design-system/ui-kit/CarCard';
import type { CuratedCar } from './curationApi';

/** A curation names the bookmark's id `bookmarkId`; other lists of cars name it `id`. */
export const selectCurationCars = (cars: CuratedCar[]): CarCardItem[] =>
  selectModelToCarCardProps(cars.map(({ bookmarkId, ...car }) => ({ ...car, id: bookmarkId })));
