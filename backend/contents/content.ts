import type { ContentsPlaceInfo, ContentsViewType } from '@/api/rest/contents.types';

export type Place = Omit<ContentsPlaceInfo, 'info_id' | 'contents_info_images_list'> & {
  /** The dishes on the photos, by the names of their drawings. */
  dishes?: string[];
};

/** A content. Newer contents have higher ids. */
export type Content = {
  id: number;
  view: ContentsViewType;
  /** The id of the subject. */
  category: number;
  title: string;
  /** The number of times that it was opened. */
  views: number;
  /** The age groups and topics for which it is recommended. */
  tags?: string[];
  /** The text on the picture. */
  cover?: string;
  /** The id of the film at the video service. */
  video?: string;
  /** The texts of the picture cards. */
  cards?: string[];
  /** The text of an article: headings and paragraphs in turn. */
  text?: string[];
  /** The service to which the article leads. */
  service?: { url: string; title: string };
  /** The places that a radio episode visits. */
  places?: Place[];
};
