import type { ContentsPlaceInfo } from '@/api/rest/contents.types';

/** Links and banners may bring the id as text. */
type Content = { id: number | string };
export type PlacePhoto = NonNullable<ContentsPlaceInfo['contents_info_images_list']>[number];

export type ContentsRoutes = {
  ContentsTab: undefined;
  ContentsDetailRadio: Content;
  ContentsDetailHtml: Content;
  ContentsDetailMovie: Content;
  ContentsDetailSlide: Content;
  /** A place's photos, beginning with the one at `idx`. */
  ContentsRadioInfoSlide: { data: PlacePhoto[]; idx: number } | undefined;
};

/** The tabs of `ContentsTab`, each with its label. */
export type ContentsTabRoutes = Record<
  'ContentsMain' | 'ContentsListRadio' | 'ContentsListTv' | 'ContentsListMagazine',
  { tabName?: string } | undefined
>;

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ContentsRoutes {}
  }
}
