import type { OpenParams } from '@/core/navigation';

export type ContentsRoutes = {
  ContentsDetailRadio: OpenParams;
  ContentsDetailHtml: OpenParams;
  ContentsDetailMovie: OpenParams;
  ContentsDetailSlide: OpenParams;
  ContentsRadioInfoSlide: OpenParams;
  ContentsTab: OpenParams;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ContentsRoutes {}
  }
}
