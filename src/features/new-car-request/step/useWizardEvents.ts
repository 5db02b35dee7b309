import type { ActionEventKey } from '@/api/analytics/actionEvent';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { useFlarelane } from '@/api/marketingPush';
import { BRAND_TYPE_EVENT_PARAM, eventProperties } from '@/core/constants/newCar';
import type { RequestKind } from '../routes';

type ServiceKind = Pick<RequestKind, 'contractType' | 'consultingType' | 'entryPoint'>;

/** The value of `buyCarService_type`. Without a contract type the user counts as a buyer. */
export const serviceTypeOf = ({ contractType = 'buying', consultingType, entryPoint }: ServiceKind) =>
  entryPoint ?? eventProperties.getCarServiceType(contractType, consultingType);

/** The value of `carBrand_Type`. */
export const brandTypeOf = (isDomestic?: boolean) => BRAND_TYPE_EVENT_PARAM[isDomestic ? 'DOMESTIC' : 'IMPORTED'];

/** Sends the events of a step, and the tags of marketing push where the user has agreed. */
export function useWizardEvents({ requestType, consultingType }: Partial<RequestKind>) {
  const { sendEvent } = useAnalytics();
  const marketingPush = useFlarelane();
  return {
    send: (key: ActionEventKey, eventParams?: Record<string, string | number | null>) =>
      sendEvent(key, { mixpanel: { eventParams } }),
    /** A request to compare quotes sets no tags. */
    setTag: (tags: Record<string, string>) => {
      if (requestType !== 'matching' || consultingType !== 'MATCHING') marketingPush?.setTag(tags);
    },
  };
}
