export const contentsKeys = {
  personal: {
    CONTENTS_RADIO_PLAYLIST: 'contents_radio_playlist',
  },
  public: {
    CONTENTS_HOME_LIST: 'contents_home_list',
    CONTENTS_RADIO_LIST: 'contents_radio_list',
    CONTENTS_MAGAZINE_LIST: 'contents_magazine_list',
    CONTENTS_TV_LIST: 'contents_tv_list',
    CONTENTS_TOP3_LIST: 'contents_top3_list',
    CONTENTS_DETAIL: 'contents_detail',
    CONTENTS_CATEGORY_LIST: 'contents_category_list',
    CONTENTS_TAG_LIST: 'contents_tag_list',
  },
} as const;
