import type { Screens } from '@/core/navigation';
import type { NewCarCatalogueRoutes } from './routes';

export const newCarCatalogueScreens: Screens<keyof NewCarCatalogueRoutes> = {
  GrenadierExhibitionMain: {
    group: 'carExhibition',
    load: () => import('./exhibition/GrenadierExhibitionMainScreen'),
  },
  CurationDetail: { group: 'curation', needsNumbers: ['id'], load: () => import('./curation/CurationDetailScreen') },
  GrenadierSpecial: { group: 'special', load: () => import('./special/GrenadierSpecialScreen') },
  ApplySpecialCarConsulting: {
    group: 'special',
    needsNumbers: ['id'],
    load: () => import('./special/ApplySpecialCarConsultingScreen'),
  },
  CarBrandDetail: { group: 'car', needsNumbers: ['id'], load: () => import('./brand/BrandDetailScreen') },
  CarSelectGrade: {
    group: 'car',
    needsNumbers: ['brandId', 'modelId'],
    load: () => import('./grade/SelectGradeScreen'),
  },
  CarGradeDetail: {
    group: 'car',
    needsNumbers: ['brandId', 'modelId', 'gradeId'],
    load: () => import('./grade/GradeDetailScreen'),
  },
  CarSpecDetail: { group: 'car', needsNumbers: ['gradeId'], load: () => import('./spec/SpecDetailScreen') },
  CarDefaultOptionDetail: {
    group: 'car',
    needsNumbers: ['gradeId'],
    load: () => import('./spec/DefaultOptionDetailScreen'),
  },
  CarSelectOptionDetail: {
    group: 'car',
    needsNumbers: ['gradeId'],
    load: () => import('./spec/SelectOptionDetailScreen'),
  },
  BookmarkList: { group: 'bookmark', load: () => import('./bookmark/BookmarkListScreen') },
  ApplyInstantDelivery: {
    group: 'instantDelivery',
    needsNumbers: ['id'],
    load: () => import('./application/ApplyInstantDeliveryScreen'),
  },
};
