import { settings } from '@/core/settings';

/** Address of the published policy pages; a page's own address goes on with "/" and its path from the table below. */
export const { SERVICE_TERMS_BASE_URL, POLICY_PAGES: NOTION_POLICY_URL_PARAMS } = settings;

export type PolicyPage = keyof typeof NOTION_POLICY_URL_PARAMS;
