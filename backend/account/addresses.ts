import type { RoadAddress } from '@/api/rest/roadAddress.types';
import { localSettings } from '@/core/settings.types';
import { httpError } from '../httpError';
import { textResponse } from '../page';
import { post } from '../route';

const { BUSINESS_JUSO_KEY } = localSettings('');

/** City, ward, road, quarter, zip code, and the buildings at the first numbers of the road. */
const roads: [city: string, ward: string, road: string, quarter: string, zip: string, buildings: string[]][] = [
  ['경기도 성남시', '분당구', '판교역로', '삼평동', '13494', ['유스페이스', '판교테크노타워', '알파돔타워']],
  ['서울특별시', '마포구', '월드컵북로', '상암동', '03925', ['디지털미디어센터', '누리꿈스퀘어']],
  ['서울특별시', '강남구', '테헤란로', '역삼동', '06133', ['강남파이낸스센터', '역삼빌딩']],
  ['부산광역시', '해운대구', '센텀중앙로', '우동', '48058', ['센텀스카이비즈', '벡스코']],
  ['제주특별자치도', '제주시', '첨단로', '영평동', '63309', ['첨단과학기술단지']],
];

const addresses: RoadAddress[] = roads.flatMap(([city, ward, road, quarter, zipNo, buildings]) =>
  Array.from({ length: 30 }, (_, index) => {
    const building = buildings[index] ? ` ${buildings[index]}` : '';
    return {
      zipNo,
      sggNm: ward,
      roadAddr: `${city} ${ward} ${road} ${index * 5 + 215} (${[quarter, buildings[index]].filter(Boolean).join(', ')})`,
      jibunAddr: `${city} ${ward} ${quarter} ${2600 + index * 9}${building}`,
    };
  }),
);

const hasAllWords = (address: RoadAddress, words: string[]) =>
  words.every((word) => address.roadAddr.includes(word) || address.jibunAddr.includes(word));

/** Stands in for the public address search, which takes a form and answers with JSON in round brackets. */
export const addressRoutes = [
  post('/api/juso', ({ body }) => {
    const { confmKey, currentPage, countPerPage, keyword } = body as Record<string, string>;
    if (confmKey !== BUSINESS_JUSO_KEY) throw httpError(403);
    const words = (keyword ?? '').split(/\s+/);
    const matches = addresses.filter((address) => hasAllWords(address, words));
    const start = (Number(currentPage) - 1) * Number(countPerPage);
    const juso = matches.length ? matches.slice(start, start + Number(countPerPage)) : null;
    const common = { errorCode: '0', errorMessage: '정상', totalCount: String(matches.length) };
    return textResponse('text/html', `(${JSON.stringify({ results: { common, juso } })})\n`);
  }),
];
