import { type Grade, grades, type Model, models } from './catalogue';

/** Ids of the best-selling models, the first one first. */
const bestSellerIds = [
  208, 209, 503, 507, 501, 207, 206, 6802, 3102, 6702, 508, 14602, 14606, 901, 6701, 12001, 7104, 402,
];

/** Models that are not in the list follow it in the order of their ids. */
const salesRank = ({ id }: Model) =>
  bestSellerIds.includes(id) ? bestSellerIds.indexOf(id) : bestSellerIds.length + id;

export const byPopularity = (a: Model, b: Model) => salesRank(a) - salesRank(b);

/** The cheapest grade of each of the best-selling models in the list. */
const bestSelling = (list: readonly Model[], count: number): Grade[] =>
  [...list]
    .sort(byPopularity)
    .slice(0, count)
    // In the catalogue the cheapest grade of a model comes first.
    .flatMap((model) => grades.find((grade) => grade.model === model) ?? []);

export const popularGrades = (count: number) => bestSelling(models, count);
export const popularGradesOfBrand = (brandId: number) =>
  bestSelling(
    models.filter(({ brand }) => brand.id === brandId),
    10,
  );

/** Popular grades of other models at a similar price. */
export function similarGrades(target: Grade, count: number): Grade[] {
  const priceGap = ({ price }: Grade) => Math.abs(price - target.price);
  return [...models]
    .filter((model) => model !== target.model)
    .sort(byPopularity)
    .flatMap((model) => {
      const modelGrades = grades.filter((grade) => grade.model === model);
      return modelGrades.sort((a, b) => priceGap(a) - priceGap(b))[0] ?? [];
    })
    .filter((grade) => priceGap(grade) <= target.price * 0.2)
    .slice(0, count);
}
