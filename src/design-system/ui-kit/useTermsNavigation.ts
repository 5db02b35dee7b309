import { push } from '@/core/navigation';
import { NOTION_POLICY_URL_PARAMS, type PolicyPage, SERVICE_TERMS_BASE_URL } from './policyPages';

const navigateTermsByType = (type: PolicyPage, title: string) =>
  push('CommonWebView', {
    uri: `${SERVICE_TERMS_BASE_URL}/${NOTION_POLICY_URL_PARAMS[type]}`,
    title,
    hasHeader: true,
    hasLoading: false,
  });

/** Opens a policy page inside the app. */
export const useTermsNavigation = () => ({ navigateTermsByType });
