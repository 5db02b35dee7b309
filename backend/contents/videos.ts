import type { Content } from './content';

/** The forms that people paste links in. */
const links = [
  (id: string) => `https://youtu.be/${id}`,
  (id: string) => `https://youtu.be/${id}?t=12`,
  (id: string) => `https://www.youtube.com/watch?v=${id}&feature=share`,
  (id: string) => `https://www.youtube.com/embed/${id}`,
];

const video = (id: number, category: number, views: number, title: string, tags?: string[]): Content => ({
  id,
  view: 'movie',
  category,
  title,
  views,
  tags,
  video: links[id % links.length]?.(`kavrinTV${String(id).padStart(3, '0')}`),
});

/** Categories 1 to 7 are the channels. */
export const videos: Content[] = [
  video(140, 4, 48_210, '하이브리드와 가솔린, 3년 타면 누가 이득일까?', ['30대', '40대']),
  video(137, 5, 31_870, '5분이면 끝! 에어컨 필터 직접 갈아 보기', ['유지보수', '20대']),
  video(134, 1, 92_340, '첫 차를 사는 날, 계약서에서 꼭 봐야 할 네 줄', ['20대', '30대']),
  video(131, 6, 27_450, '짐은 반으로, 잠은 두 배로. SUV 차박 정리법', ['30대', '50대']),
  video(128, 3, 18_920, '이번 달에 달라지는 자동차 제도 총정리', ['40대', '50대']),
  video(126, 4, 64_180, '가족 넷이 타 본 대형 SUV, 3열은 정말 쓸 만할까?', ['40대']),
  video(123, 5, 39_660, '배터리 방전됐을 때 점프 케이블 연결하는 순서', ['유지보수', '60대']),
  video(120, 7, 22_030, '20만 km를 탄 택시 기사님의 관리 비결', ['유지보수', '50대', '60대']),
  video(117, 1, 71_590, '중고차 매장에서 딜러가 먼저 말해 주지 않는 것들', ['중고차', '20대']),
  video(114, 2, 12_480, '보이는 라디오: 장거리 운전할 때 졸음 쫓는 법', ['60대']),
  video(111, 6, 35_310, '서울에서 두 시간, 겨울 바다 드라이브 코스', ['20대', '30대']),
  video(108, 4, 55_720, '전기차로 부산까지, 충전은 몇 번이나 했을까?', ['30대']),
  video(105, 7, 16_240, '아버지의 차를 물려받은 사람들', ['50대']),
  video(102, 3, 20_110, '올해의 모터쇼에서 가장 오래 줄 선 차', ['20대']),
];
