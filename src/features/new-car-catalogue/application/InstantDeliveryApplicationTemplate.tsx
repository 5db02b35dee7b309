import { ScrollView, View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { isNotFound } from '@/api/envelopes';
import type { InstantDeliveryCar } from '@/api/queries/instantDelivery.types';
import { KVDivider } from '@/design-system/KVDivider';
import { KVImage } from '@/design-system/KVImage';
import { LoadErrorLine } from '@/design-system/LoadError';
import { Sections } from '@/design-system/Sections';
import {
  AgreementSection,
  HalfRoundTag,
  PRIVACY_AGREE_LIST,
  useScrollToTarget,
  useVisibleTracker,
} from '@/design-system/ui-kit';
import { useFieldLock } from '@/design-system/useFormLock';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { ConsultingModelSection } from '../car/ConsultingModelSection';
import { EndedOffer } from '../car/EndedOffer';
import { ApplyForm } from './ApplyForm';
import { BottomSection } from './BottomSection';
import { ConsultingGradeFieldSection } from './ConsultingGradeFieldSection';
import { NoticeSection } from './NoticeSection';
import { type ConsultingApplicationForm, useApplicationForm } from './useApplicationForm';

/** The share of the form's height that must be on screen for the form to count as visible. */
const VISIBLE_SHARE = 0.3;

type Props = {
  /** A car of the promoted model, which is sold as well as rented: the form asks for the purchase method. */
  isSpecialCar?: boolean;
  /** The result of `useQuery`. The form can be sent without it. */
  car: { data: InstantDeliveryCar | undefined; isLoadingError: boolean; error: unknown; refetch: () => unknown };
  isSending: boolean;
  onPressApply: (form: ConsultingApplicationForm) => unknown;
};

const createStyles = ({ adjustScale, basePadding, gray100 }: StyleValues) =>
  ({
    picture: { minHeight: adjustScale(220), alignItems: 'center', justifyContent: 'center', backgroundColor: gray100 },
    carWidth: adjustScale(300),
    failure: { padding: basePadding },
  }) as const;

function Offer({ data, isLoadingError, refetch }: Props['car']) {
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <>
      <View style={styles.picture}>
        {isLoadingError ? (
          <LoadErrorLine errorSubject="차량 정보를" onRetry={refetch} style={styles.failure} />
        ) : (
          <KVImage uri={data?.carImgPath} width={styles.carWidth} aspectRatio={5 / 3} resizeMode="contain" />
        )}
      </View>
      {data && (
        <>
          <ConsultingModelSection
            ids={{ brandId: data.brand.id, modelId: data.model.id, gradeId: data.grade.id }}
            brand={data.brand}
            model={data.model}
            grade={{ ...data.grade, price: data.price }}
          />
          <HalfRoundTag>장기렌트</HalfRoundTag>
          <KVDivider size={1} />
          <ConsultingGradeFieldSection car={data} />
        </>
      )}
    </>
  );
}

/** A car on offer with the short form that asks for it. The button first scrolls to the form, then sends it. */
export function InstantDeliveryApplicationTemplate({ isSpecialCar = false, car, isSending, onPressApply }: Props) {
  const form = useApplicationForm(isSpecialCar);
  const { consents, requireSignIn, completeForm } = form;
  const { sendEvent } = useAnalytics();
  const formTracker = useVisibleTracker(false, VISIBLE_SHARE);
  const scroll = useScrollToTarget();
  const fieldLock = useFieldLock(isSending);
  if (isNotFound(car.error)) return <EndedOffer />;

  const handlePress = () => {
    if (!formTracker.isVisible) return scroll.scrollToTarget();
    if (!completeForm) return undefined;
    const result = onPressApply(completeForm);
    sendEvent('NEW_CAR_IMMEDIATELY_CONSULTING_REQUEST_PURCHASE_CLICK', {
      mixpanel: { eventParams: { brand_type: (isSpecialCar && car.data?.brand.name) || null } },
    });
    return result;
  };
  return (
    <>
      <ScrollView
        ref={scroll.scrollRef}
        bounces={false}
        onScroll={formTracker.handleScroll}
        scrollEventThrottle={16}
        contentContainerStyle={fieldLock}
      >
        <View
          onLayout={(event) => {
            formTracker.handleLayoutAbove(event);
            scroll.onLayoutAbove(event);
          }}
        >
          <Sections>
            <Offer {...car} />
          </Sections>
          <KVDivider size={8} />
        </View>
        <ApplyForm form={form} asksPaymentType={isSpecialCar} onLayout={formTracker.handleLayout} />
        <NoticeSection />
        <AgreementSection
          agreementList={PRIVACY_AGREE_LIST}
          checkedItemList={consents.checkedItemList}
          isAllChecked={consents.isAllChecked}
          onPressAgreement={requireSignIn(consents.handleCheck)}
          onPressAllAgreement={requireSignIn(consents.handleCheckAll)}
        />
      </ScrollView>
      <BottomSection
        isPriceShown={!isSpecialCar && car.data !== undefined}
        monthlyPrice={car.data?.monthlyPrice}
        text={formTracker.isVisible ? '상담 신청' : '상담정보 입력'}
        disabled={formTracker.isVisible && !completeForm}
        isIrreversible={formTracker.isVisible}
        onPress={handlePress}
      />
    </>
  );
}
