import { carImages } from './images/cars';
import { eventImages } from './images/events';
import { grenadierImages } from './images/grenadier';
import { inspectionImages } from './images/inspection';
import { newCarImages } from './images/newCar';
import { serviceImages } from './images/services';
import { signImages } from './images/signs';
import { spareImages } from './images/spare';
import type { Picture } from './svg';

export const images: Record<string, Picture> = {
  ...carImages,
  ...eventImages,
  ...grenadierImages,
  ...inspectionImages,
  ...newCarImages,
  ...serviceImages,
  ...signImages,
  ...spareImages,
};
