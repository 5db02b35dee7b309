import type { ContentsPlaceInfo } from '@/api/rest/contents.types';

/** The id is a text when it comes from a link or a banner. */
type Content = { id: number | string };
export type PlacePhoto = NonNullable<ContentsPlaceInfo['contents_info_images_list']>[number];

export type ContentsRoutes = {
  ContentsTab: undefined;
  ContentsDetailRadio: Content;
  ContentsDetailHtml: Content;
  ContentsDetailMovie: Content;
  ContentsDetailSlide: Content;
  /** The photos of a place. `idx`: the first one to show. */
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
