import { settings } from '@/core/settings';

/** A policy's address is `SERVICE_TERMS_BASE_URL`, "/" and its path in `NOTION_POLICY_URL_PARAMS`. */
export const { SERVICE_TERMS_BASE_URL, POLICY_PAGES: NOTION_POLICY_URL_PARAMS } = settings;

export type PolicyPage = keyof typeof NOTION_POLICY_URL_PARAMS;
