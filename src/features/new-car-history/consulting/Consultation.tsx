import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { isNotFound } from '@/api/envelopes';
import type { NewCarConsultingRequest } from '@/api/rest/newCar.types';
import { push } from '@/core/navigation';
import { KVDivider } from '@/design-system/KVDivider';
import { LoadErrorLine } from '@/design-system/LoadError';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { NewCarLargeCarInfo } from '../car/NewCarLargeCarInfo';
import { FoldingApplication } from '../FoldingApplication';
import { useNewCarDealer } from '../queries';
import { NewCarMatchingSuggestionDealerNameCard } from '../suggestion/NewCarMatchingSuggestionDealerNameCard';
import { ConsultedCarPrice } from './ConsultedCarPrice';
import { formattingTable } from './formattingTable';
import { ReviewButton } from './ReviewButton';

/** The parameters of the event. Only leases and rentals have a `warranty_condition`. */
function eventDataOf({ warranty_condition, payment_type, consulting_type }: NewCarConsultingRequest) {
  const isLeaseOrRental = !!warranty_condition;
  const purchasePayment = payment_type === 'INSTALLMENT' ? 'installment' : 'fullPayment';
  const leasePayment = warranty_condition === 'DEPOSIT' ? 'deposit' : 'downPayment';
  const purchaseType = () => {
    if (consulting_type?.includes('MATCHING')) return 'quoteRequest';
    if (isLeaseOrRental) return 'rental_lease';
    return consulting_type === 'SALE_CAR' ? 'installment_full' : null;
  };
  return {
    mixpanel: {
      eventParams: {
        paymentMethod_type: isLeaseOrRental ? leasePayment : purchasePayment,
        carPurchase_type: purchaseType(),
        entryPoint_page: 'consultingDetails',
      },
    },
  };
}

/** The content of a consultation's screen. */
export function Consultation({ request }: { request: NewCarConsultingRequest }) {
  const { dealer_id: dealerId } = request;
  const { data: dealer, isLoadingError, error, refetch } = useNewCarDealer({ dealerId });
  const [isOpen, setOpen] = useState(false);
  const { sendEvent } = useAnalytics();
  const { gray50, gray400, white, adjustScale, basePadding } = useResponsiveStyle();
  return (
    <>
      <ScrollView style={{ backgroundColor: gray50 }}>
        <View style={{ padding: basePadding, gap: adjustScale(24), backgroundColor: white }}>
          <NewCarLargeCarInfo
            brandImgPath={request.brand_img_path ?? ''}
            gradeName={request.grade_name ?? ''}
            year={String(request.year ?? '')}
            modelImgPath={request.car_img_path || request.model_img_path || ''}
            modelName={request.model_name ?? ''}
          />
          <ConsultedCarPrice request={request} />
        </View>
        {/* The server no longer knows a dealer who has left. */}
        {!!dealerId && !isNotFound(error) && (
          <>
            <KVDivider size={12} />
            <NewCarMatchingSuggestionDealerNameCard
              dealerInfo={dealer}
              loadError={isLoadingError && <LoadErrorLine errorSubject="딜러 정보를" onRetry={refetch} />}
              onPress={() => {
                sendEvent('NEW_CAR_DEALER_PROFILE_CLICK');
                push('NewCarDealerDetail', { dealerId });
              }}
            />
          </>
        )}
        <KVDivider size={12} />
        <FoldingApplication
          rows={formattingTable(request, gray400)}
          isOpen={isOpen}
          onToggle={(willOpen) => {
            if (willOpen) sendEvent('NEW_CAR_SUGGESTION_DETAIL_VIEW_APPLICATION_CLICK', eventDataOf(request));
            setOpen(willOpen);
          }}
        />
      </ScrollView>
      <ReviewButton request={request} />
    </>
  );
}
