import type { Screens } from '@/core/navigation';
import type { NewCarCatalogueRoutes } from './routes';

export const newCarCatalogueScreens: Screens<keyof NewCarCatalogueRoutes> = {
  GrenadierExhibitionMain: { group: 'carExhibition' },
  CurationDetail: { group: 'curation' },
  GrenadierSpecial: { group: 'special' },
  ApplySpecialCarConsulting: { group: 'special' },
  CarBrandDetail: { group: 'car' },
  CarSelectGrade: { group: 'car' },
  CarGradeDetail: { group: 'car' },
  CarSpecDetail: { group: 'car' },
  CarDefaultOptionDetail: { group: 'car' },
  CarSelectOptionDetail: { group: 'car' },
  BookmarkList: { group: 'bookmark' },
  ApplyInstantDelivery: { group: 'instantDelivery' },
};
