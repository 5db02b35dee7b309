import { push, type Routes } from '@/core/navigation';
import type { CarCardItem } from '@/design-system/ui-kit/CarCard';

type From = Pick<Routes['CarGradeDetail'], 'entryPoint'> & {
  /** Of the page, for cars that name no brand themselves. */
  brandId?: number;
};

/** For cards: opens the page of what they show. */
export const openGrade =
  ({ brandId: pageBrandId = 0, entryPoint }: From = {}) =>
  ({ carIds: { brandId = pageBrandId, modelId = 0, gradeId = 0 } = {} }: CarCardItem) =>
    push('CarGradeDetail', { brandId, modelId, gradeId, ...(entryPoint && { entryPoint }) });
