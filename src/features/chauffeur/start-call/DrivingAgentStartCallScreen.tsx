import { View } from 'react-native';
import { addCommas } from '@/core/format';
import { goBack, push, returnTo, type ScreenProps } from '@/core/navigation';
import { KVText } from '@/design-system/KVText';
import { LoadErrorLine } from '@/design-system/LoadError';
import { Button } from '@/design-system/ui-kit';
import { useAnnouncement } from '@/design-system/useAnnouncement';
import { useFormLock } from '@/design-system/useFormLock';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { callByPress } from '../call/callByPress';
import { DrivingAgentCallPriceCard } from '../call/DrivingAgentCallPriceCard';
import { DrivingAgentBottomSheet } from '../map/DrivingAgentBottomSheet';
import { DrivingAgentMapHeader } from '../map/DrivingAgentMapHeader';
import { DrivingAgentSelectedRouteList } from '../map/DrivingAgentSelectedRouteList';
import { isFar } from '../map/useMapPin';
import type { PlaceKind, Trip } from '../routes';
import { useRestOnChange } from '../useRestOnChange';
import { PaymentRow } from './PaymentRow';
import type { CallType } from './prices';
import { RouteMap } from './RouteMap';
import { useCallOffer } from './useCallOffer';
import { showArrivedToast, useDepartureUpdate } from './useDepartureUpdate';
import { usePriceCheck } from './useDrivingAgentCallStandardPrice';

const LABELS: Record<CallType, string> = { FAST: '빠른 호출', NORMAL: '일반 호출' };

const createStyles = ({ adjustScale }: StyleValues) => ({
  panel: { paddingTop: adjustScale(8) },
  failure: { minHeight: adjustScale(64) },
  missing: { minHeight: adjustScale(28), marginBottom: adjustScale(8) },
  payingNotice: { marginBottom: adjustScale(8) },
  cards: { gap: adjustScale(8), marginTop: adjustScale(4) },
});

/** The offer for a trip: its places, its price, how it is paid, and the button that calls a driver. */
export default function DrivingAgentStartCallScreen({ navigation, route }: ScreenProps<'DrivingAgentStartCall'>) {
  const trip = route.params;
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  const offer = useCallOffer(trip);
  useRestOnChange(offer.standardPrice.data?.amount);
  const confirmPrice = usePriceCheck(offer.standardPrice);
  const updateDeparture = useDepartureUpdate(trip.departureLocation, (departureLocation) => {
    // A user who has reached the arrival without a driver, perhaps yesterday, needs no offer.
    const hasArrived = !isFar(departureLocation, trip.arrivalLocation);
    if (hasArrived && navigation.isFocused()) {
      showArrivedToast();
      goBack();
    } else navigation.setParams({ departureLocation });
  });
  // Before the call is sent, it may wait for the phone's position. The trip stays locked: a change would not be sent.
  const { lock, lockWhile } = useFormLock();
  const callDriver = async (maySend: () => boolean) => {
    // If the price or the departure has changed, no driver is called: the user sees the new price first. `offer` is that
    // of the tap, so the call goes out at the price that the user has seen.
    const isUnchanged = (await confirmPrice()) && (await updateDeparture());
    if (isUnchanged) await offer.callDriver(maySend);
  };

  const { cards, plan, missingDiscounts, choosePayment } = offer.payment;
  /** Prices show only with their discounts, or if those cannot be loaded: until then they would be too high. */
  const isPriced = !!offer.standardPrice.data && (!!plan || cards.isLoadingError);
  const prices = offer.callTypeList.map(
    ({ type, price, discountAmount = 0 }) => `${LABELS[type]} ${addCommas(price - discountAmount)}원`,
  );
  // The price comes late, and changes with the departure.
  useAnnouncement(isPriced ? prices.join(', ') : '', false);

  const openSearch = (type: PlaceKind, field: keyof Trip) => () =>
    push('DrivingAgentSearchLocation', {
      type,
      isShowBookmarkBar: true,
      onSelectLocation: (place) => {
        // Changes only this place: the departure may have changed while the user searched.
        navigation.setParams({ [field]: place });
        returnTo('DrivingAgentStartCall', undefined, { merge: true });
      },
    });
  return (
    <View style={{ flex: 1, overflow: 'hidden' }}>
      <RouteMap {...trip} />
      <DrivingAgentMapHeader backButtonType="BACK" onPressBack={goBack} />
      <DrivingAgentBottomSheet style={styles.panel}>
        <View style={lock}>
          <DrivingAgentSelectedRouteList
            {...trip}
            onPressDepartureLocation={openSearch('DEPARTURE', 'departureLocation')}
            onPressWaypointLocation={openSearch('WAYPOINT', 'waypointLocation')}
            onPressArrivalLocation={openSearch('ARRIVAL', 'arrivalLocation')}
            onRemoveWaypointLocation={() => navigation.setParams({ waypointLocation: undefined })}
          />
          <View style={styles.cards}>
            {offer.standardPrice.isLoadingError ? (
              <LoadErrorLine errorSubject="요금을" onRetry={offer.standardPrice.refetch} />
            ) : (
              offer.callTypeList.map(({ type, price, discountAmount }) => (
                <DrivingAgentCallPriceCard
                  key={type}
                  label={LABELS[type]}
                  price={isPriced ? price : undefined}
                  discountAmount={discountAmount}
                  isActive={type === offer.selectedCallType}
                  onPress={() => offer.setSelectedCallType(type)}
                />
              ))
            )}
          </View>
          {cards.isLoadingError ? (
            <LoadErrorLine errorSubject="결제 정보를" onRetry={cards.refetch} style={styles.failure} />
          ) : (
            <PaymentRow plan={plan} isDiscountMissing={missingDiscounts.length > 0} onPress={choosePayment} />
          )}
          {missingDiscounts.map(({ errorSubject, query }) => (
            <LoadErrorLine
              key={errorSubject}
              errorSubject={errorSubject}
              onRetry={query.refetch}
              style={styles.missing}
            />
          ))}
        </View>
        {offer.isLastRidePaying && (
          <KVText b5 color={gray500} textAlign="center" containerStyle={styles.payingNotice}>
            지난 운행의 결제가 끝나면 호출할 수 있어요
          </KVText>
        )}
        <Button
          text="대리 호출하기"
          isIrreversible
          disabled={!offer.canCall}
          onPress={() => lockWhile(() => callByPress(callDriver))}
        />
      </DrivingAgentBottomSheet>
    </View>
  );
}
