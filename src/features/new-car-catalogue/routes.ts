import type { OpenParams } from '@/core/navigation';

export type NewCarCatalogueRoutes = {
  GrenadierExhibitionMain: OpenParams;
  CurationDetail: OpenParams;
  GrenadierSpecial: OpenParams;
  ApplySpecialCarConsulting: OpenParams;
  CarBrandDetail: OpenParams;
  CarSelectGrade: OpenParams;
  CarGradeDetail: OpenParams;
  CarSpecDetail: OpenParams;
  CarDefaultOptionDetail: OpenParams;
  CarSelectOptionDetail: OpenParams;
  BookmarkList: OpenParams;
  ApplyInstantDelivery: OpenParams;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends NewCarCatalogueRoutes {}
  }
}
