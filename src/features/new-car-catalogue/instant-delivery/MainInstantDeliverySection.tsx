import { useQuery } from '@tanstack/react-query';
import { ScrollView } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { applyInstantDeliveryQuery } from '@/api/queries/instantDelivery';
import { useUser } from '@/core/atoms';
import { push } from '@/core/navigation';
import { LoadErrorLine } from '@/design-system/LoadError';
import { Loading } from '@/design-system/Loading';
import { SectionLayout } from '@/design-system/ui-kit';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { InstantDeliveryCard } from './InstantDeliveryCard';
import { selectInstantDeliveryToCardProps } from './selectInstantDeliveryToCardProps';

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    section: { paddingBottom: adjustScale(40) },
    row: { gap: adjustScale(8), paddingHorizontal: basePadding, paddingTop: adjustScale(8) },
    waiting: { minHeight: adjustScale(299) },
    failure: { paddingHorizontal: basePadding, paddingVertical: adjustScale(12) },
  }) as const;

/** Long-term rentals of cars that are delivered within seven days. */
export function MainInstantDeliverySection() {
  const { styles } = useResponsiveStyle(createStyles);
  const { isSignedIn } = useUser();
  const { sendEvent } = useAnalytics();
  const { data, isLoadingError, refetch } = useQuery({
    ...applyInstantDeliveryQuery.getCarList(),
    select: selectInstantDeliveryToCardProps,
  });
  const openCar = (id: number) => {
    push('ApplyInstantDelivery', { id });
    sendEvent('NEW_CAR_BUY_CAR_HOME_CONSULTING_REQUEST_POPULAR_IMMEDIATE_PURCHASE_CLICK', {
      mixpanel: { eventParams: { carPurchase_type: 'LEASE_RENT', login: isSignedIn ? 'Y' : 'N' } },
    });
  };
  return (
    <SectionLayout
      title="7일 인도 특가"
      description="오늘 뽑아도 7일 안에 바로 받아볼 수 있어요."
      hasBasePadding={false}
      hasTitleHorizontalPadding
      containerStyle={styles.section}
    >
      {isLoadingError && <LoadErrorLine errorSubject="특가 차량을" onRetry={refetch} style={styles.failure} />}
      {!data && !isLoadingError && <Loading size={32} style={styles.waiting} />}
      {data && (
        <ScrollView
          horizontal
          scrollsToTop={false}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.row}
        >
          {data.map(({ monthlyPrice, ...car }) => (
            // The card reads "상담 문의" for 0 and leaves a missing payment out.
            <InstantDeliveryCard
              key={car.id}
              {...car}
              monthlyPrice={monthlyPrice ?? 0}
              onPress={() => openCar(car.id)}
            />
          ))}
        </ScrollView>
      )}
    </SectionLayout>
  );
}
