import { NoticeAccordionList } from '@/design-system/NoticeAccordion';
import { BROKEN_EMERGENCY_SERVICE_FAQ } from './rules';

export default function GNBInsuranceSponsoredEmergencyFAQScreen() {
  return <NoticeAccordionList itemList={BROKEN_EMERGENCY_SERVICE_FAQ} />;
}
