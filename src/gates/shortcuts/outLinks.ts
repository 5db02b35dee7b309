import { settings } from '@/core/settings';
import type { Gates } from './shortcutScreenList';

export type OutLinkEntry = Gates & {
  url: string;
  title?: string;
  /** The page needs the user's birthday and phone number. */
  requiredUserInfo?: boolean;
  /** Query parameters with the user's data, added to the address in this order. */
  queryString?: { queryName: string; contents: 'EMAIL' | 'BIRTH' }[];
  hasHeader?: boolean;
  openBrowser?: boolean;
};

const rows = {
  Chauffeur: {
    url: settings.KAVRIN_CHAUFFEUR_URL,
    title: '대리',
    requiredSign: true,
    requiredSignTitle: '로그인하고 대리 호출해보세요',
    requiredUserInfo: true,
    permissions: [{ permissionKey: 'LOCATION', required: false }],
  },
  WashServiceConnected: {
    url: settings.SPONSORED_WASH_SERVICE_URL,
    title: '방문세차',
    requiredSign: true,
    hasHeader: true,
  },
  RentACar: {
    url: `${settings.DRIVER_PLATFORM_API}/rental`,
    title: '렌터카',
    requiredSign: true,
    requiredSignTitle: '로그인하고 렌터카 이용해보세요',
    requiredUserInfo: true,
    permissions: [{ permissionKey: 'LOCATION', required: false }],
    queryString: [
      { queryName: 'email', contents: 'EMAIL' },
      { queryName: 'ymd', contents: 'BIRTH' },
    ],
    hasHeader: true,
  },
  CustomInsurance: { url: settings.CUSTOM_INSURANCE_URL, title: '자동차보험', requiredSign: true, hasHeader: true },
  ExtinguisherStore: { url: settings.EXTINGUISHER_STORE_URL, openBrowser: true },
} satisfies Record<string, OutLinkEntry>;

export type PageShortcut = keyof typeof rows;

/** Pages of partners, by the names that banners and web pages use for them. */
export const OutLink: Record<PageShortcut, OutLinkEntry> = rows;
