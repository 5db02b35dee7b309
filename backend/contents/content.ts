import type { ContentsPlaceInfo, ContentsViewType } from '@/api/rest/contents.types';

export type Place = Omit<ContentsPlaceInfo, 'info_id' | 'contents_info_images_list'> & {
  /** What its photos show, by the names of the drawn objects. */
  dishes?: string[];
};

/** A content as its makers publish it. Newer ones have higher ids. */
export type Content = {
  id: number;
  view: ContentsViewType;
  /** Id of its sub-category. */
  category: number;
  title: string;
  /** How often it was opened. */
  views: number;
  /** Age groups and topics that it is recommended for. */
  tags?: string[];
  /** Words on its picture. */
  cover?: string;
  /** Id at the video service. */
  video?: string;
  /** What the cards of a slide content say. */
  cards?: string[];
  /** The text of an article: heading and paragraph in turn. */
  text?: string[];
  /** A related service. */
  service?: { url: string; title: string };
  /** Places that an audio episode visits. */
  places?: Place[];
};
