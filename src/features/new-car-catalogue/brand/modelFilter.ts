import type { BrandModelParams, CarCategory, CarModel } from '@/api/queries/cars.types';
import { DEFAULT_FILTER } from '@/core/constants/codes';
import type { CarCardItem } from '@/design-system/ui-kit/CarCard';

export type ModelSort = { id: NonNullable<BrandModelParams['sort']>; text: string };
export type CategoryChip = { id: string; title: string };
export type ModelListFilter = { category: CategoryChip; sort: ModelSort };

const BY_RANK: ModelSort = { id: 'RANK', text: '등급순' };

export const MODEL_SORT_LIST: ModelSort[] = [
  BY_RANK,
  { id: 'POPULARITY', text: '인기순' },
  { id: 'PRICE_ASC', text: '낮은가격순' },
  { id: 'PRICE_DESC', text: '높은가격순' },
];

export const FIRST_FILTER: ModelListFilter = { category: DEFAULT_FILTER, sort: BY_RANK };

export const selectCategoryToFilter = (categories: CarCategory[]): CategoryChip[] =>
  categories.map(({ id, name }) => ({ id: String(id), title: name }));

export const selectModelListToCarListItem = (models: CarModel[]): CarCardItem[] =>
  models.map(({ id, fuelTypes, ...model }) => ({
    ...model,
    description: fuelTypes?.join(', '),
    carIds: { modelId: id },
  }));
