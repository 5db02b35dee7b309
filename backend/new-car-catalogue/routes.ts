import type { ApiPayloadEnvelope } from '@/api/envelopes';
import type { CarEntry } from '@/api/queries/cars.types';
import { localSettings } from '@/core/settings.types';
import type { BrandContentsItem } from '@/features/new-car-catalogue/brand/brandApi';
import type { QuickConsultingRequest } from '@/features/new-car-catalogue/quick-consulting/quickConsultingApi';
import { contents, itemOf, kindOf } from '../contents/library';
import { requireApiKey } from '../gateway';
import { httpError } from '../httpError';
import { get, post } from '../route';
import { applicationRoutes } from './applications';
import { bookmarkRoutes } from './bookmarks';
import { carRoutes } from './carRoutes';
import { gradeOf } from './catalogue';
import { popularGrades, popularGradesOfBrand, similarGrades } from './popular';
import { entryOf } from './records';

export const newCarCatalogueRoutes = [
  ...carRoutes,
  ...bookmarkRoutes,
  ...applicationRoutes,
  get('/api/main/analytical-car/monthly-best', (context): CarEntry[] =>
    popularGradesOfBrand(Number(context.query.brandId)).map((grade) => entryOf(grade, context)),
  ),
  get('/api/main/analytical-car/recommend', (context): CarEntry[] => {
    const grade = gradeOf(context.query.gradeId);
    if (!grade) throw httpError(404, 'no such grade');
    return similarGrades(grade, 6).map((similarGrade) => entryOf(similarGrade, context));
  }),
  /** No article is about a single brand, so each brand begins at another place of the list. */
  get('/api/main/contents', ({ query, request }): { data: BrandContentsItem[] } => {
    const { brandId = '0', type, size = '5' } = query;
    const absoluteUrl = (path: string) => new URL(path, request.url).href;
    const articles = contents.filter((content) => kindOf(content) === type && content.view === 'html');
    const start = Number(brandId) % articles.length;
    return {
      data: [...articles.slice(start), ...articles.slice(0, start)].slice(0, Number(size)).map((article) => {
        const { contents_id: id, category_nm: category, title } = itemOf(article, absoluteUrl);
        return { id, category, title, thumbnail: absoluteUrl(`/files/contents/${id}.png`) };
      }),
    };
  }),
  post('/api/main/quick-consultings', ({ world, body }): { id: number } => {
    const { quickConsultings } = world.newCarCatalogue;
    const request = body as QuickConsultingRequest;
    const isComplete = request.name && /^01\d{8,9}$/.test(request.phone);
    if (!isComplete || !['PURCHASE', 'RENTAL'].includes(request.purchaseMethod))
      throw httpError(400, 'name, phone or method');
    return { id: quickConsultings.push(request) };
  }),
  ...requireApiKey('x-api-key', localSettings('').NEW_CAR_DRIVER_KEY, [
    get('/api/newcar/v1/car/popular', (context) => ({
      success: true,
      payload: popularGrades(10).map((grade) => entryOf(grade, context)),
    })),
    /** Nothing records which cars a user has viewed: popular ones stand in for them. */
    get('/api/newcar/v2/recent-view-car', (context) => {
      context.requireAccount();
      return { success: true, payload: popularGrades(3).map((grade) => entryOf(grade, context)) };
    }),
    get(
      '/api/newcar/v1/autoretail/banner',
      (): ApiPayloadEnvelope<{ is_show_happy_call: boolean }> => ({
        success: true,
        payload: { is_show_happy_call: false },
      }),
    ),
  ]),
];
