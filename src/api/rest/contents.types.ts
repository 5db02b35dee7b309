import { code, editedLabel, list, number, optional, type Reply, rows, text, textOrNumber, title } from './shapes';

export type ContentsType = 'tv' | 'magazine' | 'radio';
/** The kind of a content's detail page. */
export type ContentsViewType = 'sliding' | 'blog' | 'html' | 'movie' | 'radio';

/** A place that an audio episode visits. */
const placeInfo = {
  info_id: optional(textOrNumber),
  name: title,
  addr: optional(editedLabel),
  /** Longitude. */
  pos_x: optional(number),
  /** Latitude. */
  pos_y: optional(number),
  parking_addr: optional(editedLabel),
  parking_pos_x: optional(number),
  parking_pos_y: optional(number),
  /** Opening hours, in words. */
  op_time: optional(editedLabel),
  /** The days on which the place is closed, in words. */
  refresh_day: optional(editedLabel),
  tel: optional(text),
  contents_info_images_list: optional(list({ contents_img_id: optional(number), info_img: text })),
};
export type ContentsPlaceInfo = Reply<typeof placeInfo>;

const header = {
  title,
  thumbnail: optional(text),
  /** The channel's picture. */
  profile_img: optional(text),
  category_nm: optional(title),
  category_id: optional(number),
  view_type: optional(code<ContentsViewType>()),
};
export type ContentsHeader = Reply<typeof header>;

export const contentsItem = {
  ...header,
  contents_id: number,
  contents_type: optional(code<ContentsType>()),
  contents_info_list: optional(list(placeInfo)),
  /** Audio files; the first is played. */
  mp3_src: optional(list(text)),
};
export type ContentsItem = Reply<typeof contentsItem>;

export const contentsDetail = {
  contents_header: header,
  content_detail_list: rows({
    contents_id: optional(number),
    contents_detail_id: optional(number),
    /** A card of a slide content. */
    img_src: optional(text),
    /** The first row has the video of a movie content. */
    video_src: optional(text),
  }),
  /** A related service. */
  contents_service_link: optional({ url: text, img_src: optional(text), title }),
};
export type ContentsDetail = Reply<typeof contentsDetail>;

export const contentsCategory = {
  /** 0, 50 or 100: see `contentsContentType`. */
  code_id: number,
  sub_category_dto_list: list({ sub_category_id: number, sub_category_nm: (value) => title(text(value)) }),
};
export type ContentsCategory = Reply<typeof contentsCategory>;

export type ContentsListParams = {
  contents_type?: ContentsType;
  /** From 1. */
  page_no?: number;
  per_page?: number;
  sorting_type?: 'recent' | 'best';
  category_id?: number;
  /** An age group such as "30대", or a text of `contentsTag`. */
  tag?: string;
  /** The content to leave out. */
  contents_id?: number;
};
