import { push, type Routes } from '@/core/navigation';
import type { CarCardItem } from '@/design-system/ui-kit/CarCard';

type From = Pick<Routes['CarGradeDetail'], 'entryPoint'> & {
  /** The page's brand, for cars that name none. */
  brandId?: number;
};

/** Returns the `onPressItem` of car cards: it opens the grade's page. */
export const openGrade =
  ({ brandId: pageBrandId = 0, entryPoint }: From = {}) =>
  ({ carIds: { brandId = pageBrandId, modelId = 0, gradeId = 0 } = {} }: CarCardItem) =>
    push('CarGradeDetail', { brandId, modelId, gradeId, ...(entryPoint && { entryPoint }) });
