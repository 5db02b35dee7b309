import { selectModelToCarCardProps } from '@/design-system/ui-kit';
import type { CarCardItem } from '@/design-system/ui-kit/CarCard';
import type { CuratedCar } from './curationApi';

/** For cards: what the server calls the bookmark's id is that of an entry elsewhere. */
export const selectCurationCars = (cars: CuratedCar[]): CarCardItem[] =>
  selectModelToCarCardProps(cars.map(({ bookmarkId, ...car }) => ({ ...car, id: bookmarkId ?? undefined })));
