import type { NavigatorScreenParams } from '@react-navigation/native';
import type { ContentsPlaceInfo } from '@/api/rest/contents.types';

/** The id is a text when it comes from a link or a banner. */
type ContentParams = { id: number | string };
export type PlacePhoto = NonNullable<ContentsPlaceInfo['contents_info_images_list']>[number];

export type ContentsRoutes = {
  ContentsTab: NavigatorScreenParams<ContentsTabRoutes> | undefined;
  ContentsDetailRadio: ContentParams;
  ContentsDetailHtml: ContentParams;
  ContentsDetailMovie: ContentParams;
  ContentsDetailSlide: ContentParams;
  /** The photos of a place. `idx`: the index of the photo that shows first. */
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
