import { contentsCategoryName } from '@/api/rest/contents';
import type { ContentsItem } from '@/api/rest/contents.types';

/** The names of the first three places of an episode. */
export const placeNames = ({ contents_info_list }: ContentsItem) =>
  (contents_info_list ?? [])
    .slice(0, 3)
    .map(({ name }) => name)
    .filter(Boolean)
    .join(', ');

/** The channel and the subject of a content: "카브린 TV · 시승 일기". */
export const channelLabel = ({ contents_type, category_nm }: ContentsItem) =>
  [contents_type && contentsCategoryName[contents_type], category_nm].filter(Boolean).join(' · ');
