import type { ContentsCategory, ContentsDetail, ContentsItem, ContentsType } from '@/api/rest/contents.types';
import { localSettings } from '@/core/settings.types';
import { articles } from './articles';
import type { Content, Place } from './content';
import { episodes } from './episodes';
import { slides } from './slides';
import { videos } from './videos';

const CATEGORY_CODES = { tv: 0, magazine: 50, radio: 100 } satisfies Record<ContentsType, ContentsCategory['code_id']>;
const SUBJECTS: Record<ContentsType, string[]> = {
  tv: ['카브린 오리지널', '보이는 라디오', '자동차 뉴스', '시승 일기', '셀프 정비', '차박 여행', '오너의 이야기'],
  magazine: ['자동차 상식', '관리 노하우', '중고차', '보험·세금', '전기차'],
  radio: ['드라이브 맛집', '길 위의 이야기'],
};
const kinds = Object.keys(CATEGORY_CODES) as ContentsType[];

export const categories: ContentsCategory[] = kinds.map((kind) => ({
  code_id: CATEGORY_CODES[kind],
  sub_category_dto_list: SUBJECTS[kind].map((sub_category_nm, index) => ({
    sub_category_id: CATEGORY_CODES[kind] + index + 1,
    sub_category_nm,
  })),
}));

/** All contents, newest first. */
export const contents = [...videos, ...articles, ...slides, ...episodes].sort((a, b) => b.id - a.id);

export const kindOf = ({ category }: Content) => kinds.findLast((kind) => category > CATEGORY_CODES[kind]) ?? 'tv';

const SHORT_LINK = `${localSettings('').VIDEO_LINK_HOST}/`;
/** The forms of links to a film. They differ from film to film, as in real data. About every third content is a film. */
const videoLinks = [
  (video: string) => `${SHORT_LINK}${video}`,
  (video: string) => `${SHORT_LINK}${video}?t=12`,
  (video: string) => `https://www.youtube.com/watch?v=${video}&feature=share`,
  (video: string) => `https://www.youtube.com/embed/${video}`,
  (video: string) => `https://www.youtube.com/shorts/${video}`,
  (video: string) => `https://www.youtube.com/live/${video}?si=a1B2`,
  (video: string) => ` ${SHORT_LINK}${video} `,
];

/** Turns a path into a complete URL. */
type ToUrl = (path: string) => string;

/** The picture of a content. An episode shows the first dish of its places. */
const pictureOf = ({ id, cover, places = [] }: Content, kind: ContentsType) => {
  const [dish] = places[0]?.dishes ?? [];
  return dish ? `/files/dishes/${dish}.png` : `/files/contents/${kind}/${encodeURIComponent(cover ?? id)}.png`;
};

function headerOf(content: Content, toUrl: ToUrl): ContentsDetail['contents_header'] {
  const { view, category, title, video } = content;
  const kind = kindOf(content);
  /** Counted from 1 within the kind. */
  const subjectNumber = category - CATEGORY_CODES[kind];
  return {
    title,
    // For films the service sends the film's link, and the app derives the picture's URL from it.
    thumbnail: video ? SHORT_LINK + video : toUrl(pictureOf(content, kind)),
    profile_img: toUrl(`/files/channel/${subjectNumber}.png`),
    category_nm: SUBJECTS[kind][subjectNumber - 1] ?? '',
    category_id: category,
    view_type: view,
  };
}

const placeInfoOf = ({ dishes = [], ...place }: Place, id: number, toUrl: ToUrl) => ({
  info_id: id,
  ...place,
  contents_info_images_list: dishes.map((dish, index) => ({
    contents_img_id: id * 10 + index,
    info_img: toUrl(`/files/dishes/${dish}.png`),
  })),
});

export const itemOf = (content: Content, toUrl: ToUrl): ContentsItem => ({
  contents_id: content.id,
  contents_type: kindOf(content),
  ...headerOf(content, toUrl),
  contents_info_list: content.places?.map((place, index) => placeInfoOf(place, content.id * 10 + index, toUrl)) ?? [],
  mp3_src: content.view === 'radio' ? [toUrl(`/files/episodes/${content.id}.mp3`)] : [],
});

export function detailOf(content: Content, toUrl: ToUrl): ContentsDetail {
  const { id, video, cards = [], text = [], service } = content;
  const rows = [
    ...(video ? [{ video_src: videoLinks[Math.floor(id / 3) % videoLinks.length]?.(video) }] : []),
    ...cards.map((card) => ({ img_src: toUrl(`/files/contents/magazine/${encodeURIComponent(card)}.png`) })),
    // The text of an article is a web page. An empty row tells the app that there is one.
    ...(text.length ? [{}] : []),
  ];
  return {
    contents_header: headerOf(content, toUrl),
    content_detail_list: rows.map((row, index) => ({
      contents_id: id,
      contents_detail_id: id * 100 + index,
      img_src: null,
      video_src: null,
      ...row,
    })),
    contents_service_link: service
      ? { title: service.title, url: toUrl(service.url), img_src: toUrl('/files/contents/magazine/service.png') }
      : { title: '', url: '', img_src: '' },
  };
}
