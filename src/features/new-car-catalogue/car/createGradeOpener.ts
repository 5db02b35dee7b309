import { push, type Routes } from '@/core/navigation';
import type { CarCardItem } from '@/design-system/ui-kit/CarCard';

type Origin = Pick<Routes['CarGradeDetail'], 'entryPoint'> & {
  /** The brand of the page that shows the cards, for cars without a brand of their own. */
  brandId?: number;
};

/** Returns the `onPressItem` of car cards: it opens the grade's page. */
export const createGradeOpener =
  ({ brandId: pageBrandId = 0, entryPoint }: Origin = {}) =>
  ({ carIds: { brandId = pageBrandId, modelId = 0, gradeId = 0 } = {} }: CarCardItem) =>
    push('CarGradeDetail', { brandId, modelId, gradeId, ...(entryPoint && { entryPoint }) });
