import type { ActionEventKey } from '@/api/analytics/actionEvent';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { useFlarelane } from '@/api/marketingPush';
import { BRAND_TYPE_EVENT_PARAM, eventProperties } from '@/core/constants/newCar';
import type { RequestKind } from '../routes';

type ServiceKind = Pick<RequestKind, 'contractType' | 'consultingType' | 'entryPoint'>;

/**
 * The value of `buyCarService_type`: the part of the catalogue that opened the request, else the kind of request.
 * Without a contract type the user counts as a buyer.
 */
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
    /** Does nothing for a request for quotes with the `consultingType` "MATCHING"; sets the tags if that is missing. */
    setTag: (tags: Record<string, string>) => {
      const isQuoteComparison = requestType === 'matching' && consultingType === 'MATCHING';
      if (!isQuoteComparison) marketingPush?.setTag(tags);
    },
  };
}
