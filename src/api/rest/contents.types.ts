export type ContentsType = 'tv' | 'magazine' | 'radio';
/** The kind of a content's detail page. */
export type ContentsViewType = 'sliding' | 'blog' | 'html' | 'movie' | 'radio';

/** A place that an audio episode visits. */
export type ContentsPlaceInfo = {
  info_id?: number | null;
  name: string;
  addr?: string | null;
  /** Longitude. */
  pos_x: number | string;
  /** Latitude. */
  pos_y: number | string;
  parking_addr?: string | null;
  parking_pos_x?: number | string | null;
  parking_pos_y?: number | string | null;
  /** Opening hours, in words. */
  op_time?: string | null;
  /** The days on which the place is closed, in words. */
  refresh_day?: string | null;
  tel?: string | null;
  contents_info_images_list?: { contents_img_id: number; info_img: string }[] | null;
};

export type ContentsHeader = {
  title: string;
  thumbnail: string;
  /** The channel's picture. */
  profile_img?: string | null;
  category_nm: string;
  category_id: number;
  view_type: ContentsViewType;
};

export type ContentsItem = ContentsHeader & {
  contents_id: number;
  contents_type: ContentsType;
  contents_info_list?: ContentsPlaceInfo[] | null;
  /** Audio files; the first is played. */
  mp3_src?: string[] | null;
};

export type ContentsDetail = {
  contents_header: ContentsHeader;
  content_detail_list: {
    contents_id: number;
    contents_detail_id: number;
    /** A card of a slide content. */
    img_src?: string | null;
    /** The first row has the video of a movie content. */
    video_src?: string | null;
  }[];
  /** A related service. */
  contents_service_link?: { url: string; img_src: string; title: string } | null;
};

export type ContentsCategory = {
  /** 0, 50 or 100: see `contentsContentType`. */
  code_id: number;
  sub_category_dto_list: { sub_category_id: number; sub_category_nm: string }[];
};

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
