import { settings } from '@/core/settings';
import { contentsBaseApi } from '../clients';
import {
  type ContentsHeader,
  type ContentsListParams,
  contentsCategory,
  contentsDetail,
  contentsItem,
} from './contents.types';
import { list, nullable, parserOf, rows } from './shapes';
import { readBody } from './wire';

export const contentsCategoryName = { tv: '카브린 TV', radio: '카브린 Radio', magazine: '매거진' } as const;
export const contentsSortOption = [
  { id: 'recent', title: '최신순' },
  { id: 'best', title: '인기순' },
] as const;
/** The codes of the top categories. */
export const contentsContentType = { 0: 'tv', 50: 'magazine', 100: 'radio' } as const;
export const contentsTag = { usedCar: '중고차', maintenance: '유지보수' } as const;

/**
 * For videos: the server may send a link to the video as `thumbnail`, which is replaced with the video's preview
 * picture. The channel's picture comes from the settings.
 */
function withVideoPictures<Row extends ContentsHeader>(row: Row): Row {
  if (row.view_type !== 'movie') return row;
  const shortLink = `${settings.VIDEO_LINK_HOST}/`;
  const thumbnail = row.thumbnail?.trim();
  const [videoId] = thumbnail?.startsWith(shortLink) ? thumbnail.slice(shortLink.length).split('?') : [];
  return {
    ...row,
    thumbnail: videoId ? `${settings.VIDEO_PICTURE_HOST}/vi/${videoId}/0.jpg` : thumbnail,
    profile_img: settings.CHANNEL_PICTURES[(row.category_id ?? 0) - 1] ?? row.profile_img,
  };
}

const parseList = parserOf({ contents_list: rows(contentsItem) });

export const contents = {
  getCategory: () => readBody(contentsBaseApi.get('/v1/contents/category'), { payload: list(contentsCategory) }),

  getList: async (params: ContentsListParams) => {
    const address = params.contents_id ? '/v1/contents/except/list' : '/v1/contents/list2';
    const reply = await readBody(contentsBaseApi.get(address, { params }), {
      payload: (payload) => parseList(payload === null ? {} : payload),
    });
    return { ...reply, payload: { contents_list: reply.payload.contents_list.map(withVideoPictures) } };
  },

  /** Null when the content does not exist. */
  getDetail: async (params: { contents_id: number }) => {
    const reply = await readBody(contentsBaseApi.get('/v1/contents/data', { params }), {
      payload: nullable(contentsDetail),
    });
    if (!reply.payload) return null;
    const { payload } = reply;
    return { ...reply, payload: { ...payload, contents_header: withVideoPictures(payload.contents_header) } };
  },
};
