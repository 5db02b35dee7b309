import type { ActionEventKey } from '@/api/analytics/actionEvent';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { useFlarelane } from '@/api/marketingPush';
import { BRAND_TYPE_EVENT_PARAM, eventProperties } from '@/core/constants/newCar';
import type { Wish } from '../routes';

type Kind = Pick<Wish, 'contractType' | 'consultingType' | 'entryPoint'>;

/** `buyCarService_type`; whoever has not said how to pay counts as a buyer. */
export const serviceTypeOf = ({ contractType = 'buying', consultingType, entryPoint }: Kind) =>
  entryPoint ?? eventProperties.getCarServiceType(contractType, consultingType);

/** `carBrand_Type` */
export const brandTypeOf = (isDomestic?: boolean) => BRAND_TYPE_EVENT_PARAM[isDomestic ? 'DOMESTIC' : 'IMPORTED'];

/** What a step tells the trackers, and marketing push where the person has agreed. */
export function useWizardEvents({ requestType, consultingType }: Partial<Wish>) {
  const { sendEvent } = useAnalytics();
  const push = useFlarelane();
  return {
    send: (key: ActionEventKey, eventParams?: Record<string, string | number | null>) =>
      sendEvent(key, { mixpanel: { eventParams } }),
    /** Whoever compares quotes gets no tags. */
    setTag: (tags: Record<string, string>) => {
      if (requestType !== 'matching' || consultingType !== 'MATCHING') push?.setTag(tags);
    },
  };
}
