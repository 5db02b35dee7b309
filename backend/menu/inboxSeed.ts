import type { PushNotification } from '@/api/rest/account.types';
import { koreanTime } from '../day';
import { accountIds } from '../worlds';

export type StoredNotification = PushNotification & { accountId: number };

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

type Message = [ago: number, appStngSe: string, title: string, body: string, linkPath: string];

const messages: Message[] = [
  [
    25 * MINUTE,
    'VHCL_MNG',
    '자동차보험이 3주 뒤에 끝나요',
    '지금부터 비교하면 더 알맞은 보험을 찾을 수 있어요.',
    'kavrin://contents/blog/135&fbclid=IwAR0',
  ],
  [
    5 * 60 * MINUTE,
    'VHCL_MNG',
    '이번 달 주행거리를 기록해 주세요',
    '123가4567, 1분이면 충분해요.',
    'drivingLog/2001?adj_campaign=newcar_dec&adj_adgroup=chauffeur',
  ],
  [
    DAY + 90 * MINUTE,
    'CONTS',
    '카브린 Radio &quot;속초&quot; 편',
    '파도 소리 들으며<br>먹는 물회 한 그릇',
    'kavrin://contents/radio/141',
  ],
  [
    2 * DAY + 60 * MINUTE,
    'DRIVING_AGENT',
    '대리운전 이용은 어떠셨나요?',
    '이용 내역에서 영수증을 볼 수 있어요.',
    'kavrin://driving-agent/history',
  ],
  [
    6 * DAY,
    'MRKTN',
    '겨울철 타이어 무료 점검',
    '제휴 정비소에서 마모와 공기압을 확인해 드려요.',
    'kavrin://event/car-manage#top ',
  ],
  [
    21 * DAY,
    'NTC',
    '개인정보 처리방침이 바뀌어요',
    '바뀌는 내용을 공지사항에서 확인해 주세요.',
    'kavrin://customer-center/notice',
  ],
];

/**
 * The messages of 김민준. The two newest are unread. As the service's editors do, some carry marks of web pages, and links
 * with additions, as advertisements' have them, or without the scheme.
 */
export const notifications = (now: Date) =>
  messages.map(
    ([ago, appStngSe, title, body, linkPath], index): StoredNotification => ({
      accountId: accountIds.minjun,
      ntcnDetailHstryId: 8000 - index,
      pushSndngId: 500 - index,
      title,
      body,
      sndngDt: koreanTime(new Date(now.getTime() - ago)),
      isRead: index > 1,
      appStngSe,
      linkPath,
    }),
  );
