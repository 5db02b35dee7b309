import { type Grade, grades, type Model, models } from './catalogue';

/** Best sellers first. */
const best = [208, 209, 503, 507, 501, 207, 206, 6802, 3102, 6702, 508, 14602, 14606, 901, 6701, 12001, 7104, 402];

const place = ({ id }: Model) => (best.includes(id) ? best.indexOf(id) : best.length + id);

export const byPopularity = (one: Model, other: Model) => place(one) - place(other);

const bestSelling = (some: readonly Model[], count: number): Grade[] =>
  [...some]
    .sort(byPopularity)
    .slice(0, count)
    .flatMap((model) => grades.find((grade) => grade.model === model) ?? []);

/** The cheapest grade of each best-selling model, of all brands or of one. */
export const popularGrades = (count: number) => bestSelling(models, count);
export const bestOf = (brandId: number) =>
  bestSelling(
    models.filter(({ brand }) => brand.id === brandId),
    10,
  );

/** Popular grades of other models at a similar price. */
export function similarGrades(wanted: Grade, count: number): Grade[] {
  const gap = ({ price }: Grade) => Math.abs(price - wanted.price);
  return [...models]
    .filter((model) => model !== wanted.model)
    .sort(byPopularity)
    .flatMap((model) => grades.filter((grade) => grade.model === model).sort((a, b) => gap(a) - gap(b))[0] ?? [])
    .filter((grade) => gap(grade) <= wanted.price * 0.2)
    .slice(0, count);
}
