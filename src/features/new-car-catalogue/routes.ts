import type { Id } from '@/api/rest/newCar.types';

type GradeRoute = { gradeId: Id };

/** Links bring ids as text. */
export type NewCarCatalogueRoutes = {
  GrenadierExhibitionMain: undefined;
  CurationDetail: { id: Id };
  GrenadierSpecial: undefined;
  ApplySpecialCarConsulting: { id: Id };
  CarBrandDetail: { id: Id; shouldScrollToTop?: boolean };
  CarSelectGrade: { brandId: Id; modelId: Id };
  /** `entryPoint`: the page that the user came from; missing for a brand's pages. */
  CarGradeDetail: GradeRoute & { brandId: Id; modelId: Id; entryPoint?: 'curation' | 'bookmarkCar' };
  CarSpecDetail: GradeRoute;
  CarDefaultOptionDetail: GradeRoute;
  CarSelectOptionDetail: GradeRoute;
  BookmarkList: undefined;
  ApplyInstantDelivery: { id: Id };
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends NewCarCatalogueRoutes {}
  }
}
