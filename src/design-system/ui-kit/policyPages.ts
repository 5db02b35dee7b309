import { settings } from '@/core/settings';

/** Addresses of the published policies. A page's address goes on with "/" and its path from the table below. */
export const { SERVICE_TERMS_BASE_URL, POLICY_PAGES: NOTION_POLICY_URL_PARAMS } = settings;

export type PolicyPage = keyof typeof NOTION_POLICY_URL_PARAMS;
