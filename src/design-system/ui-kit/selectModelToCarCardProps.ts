import type { CarCardItem } from './CarCard';

/** A car as it comes with bookmarks, monthly bests and recommendations. */
export type CarEntry = {
  /** Id of the bookmark. */
  id?: number | null;
  brand?: { id: number; name: string } | null;
  model: { id: number; name: string; imgPath: string };
  grade: { id: number; name: string; price: number };
};

export const selectModelToCarCardProps = (entries: readonly CarEntry[] = []): CarCardItem[] =>
  entries.map(({ id, brand, model, grade }) => ({
    bookmarkId: id ?? undefined,
    carIds: { brandId: brand?.id, modelId: model.id, gradeId: grade.id },
    brandName: brand?.name,
    description: grade.name,
    imgPath: model.imgPath,
    minPrice: grade.price,
    name: model.name,
  }));
