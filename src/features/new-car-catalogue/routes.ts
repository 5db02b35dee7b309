import type { Id } from '@/api/rest/newCar.types';
import type { OpenParams } from '@/core/navigation';

type GradeRoute = { gradeId: Id };

/** Links bring ids as text. */
export type NewCarCatalogueRoutes = {
  GrenadierExhibitionMain: OpenParams;
  CurationDetail: { id: Id };
  GrenadierSpecial: OpenParams;
  ApplySpecialCarConsulting: OpenParams;
  CarBrandDetail: { id: Id; shouldScrollToTop?: boolean };
  CarSelectGrade: { brandId: Id; modelId: Id };
  /** `entryPoint`: where the person came from, unless from a brand's pages. */
  CarGradeDetail: GradeRoute & { brandId: Id; modelId: Id; entryPoint?: 'curation' | 'bookmarkCar' };
  CarSpecDetail: GradeRoute;
  CarDefaultOptionDetail: GradeRoute;
  CarSelectOptionDetail: GradeRoute;
  BookmarkList: undefined;
  ApplyInstantDelivery: OpenParams;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends NewCarCatalogueRoutes {}
  }
}
