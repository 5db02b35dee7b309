import { View } from 'react-native';
import { goBack, push, returnTo, type ScreenProps } from '@/core/navigation';
import { LoadErrorLine } from '@/design-system/LoadError';
import { KVStyles } from '@/design-system/scaling';
import { Button } from '@/design-system/ui-kit';
import { useFormLock } from '@/design-system/useFormLock';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { DrivingAgentCallPriceCard } from '../call/DrivingAgentCallPriceCard';
import { DrivingAgentBottomSheet } from '../map/DrivingAgentBottomSheet';
import { DrivingAgentMapHeader } from '../map/DrivingAgentMapHeader';
import { DrivingAgentSelectedRouteList } from '../map/DrivingAgentSelectedRouteList';
import type { PlaceKind, Trip } from '../routes';
import { PaymentRow } from './PaymentRow';
import type { CallType } from './prices';
import { RouteMap } from './RouteMap';
import { useCallOffer } from './useCallOffer';
import { useDepartureHere } from './useDepartureHere';

const LABELS: Record<CallType, string> = { FAST: '빠른 호출', NORMAL: '일반 호출' };

const createStyles = () => ({
  panel: { paddingTop: KVStyles().adjustScale(8) },
  failure: { minHeight: KVStyles().adjustScale(64) },
  cards: { gap: KVStyles().adjustScale(8), marginTop: KVStyles().adjustScale(4) },
});

/** The offer for a trip: its places, its price, how it is paid, and the button that calls a driver. */
export default function DrivingAgentStartCallScreen({ navigation, route }: ScreenProps<'DrivingAgentStartCall'>) {
  const trip = route.params;
  const { styles } = useResponsiveStyle(createStyles);
  const offer = useCallOffer(trip);
  const isDepartureRight = useDepartureHere(trip.departureLocation, (departureLocation) =>
    navigation.setParams({ departureLocation }),
  );
  // The call may wait for the phone's position first: a change meanwhile would be missing in it.
  const { lock, lockWhile } = useFormLock();
  const call = async () => {
    // From another departure the trip has another price, which the user sees first. The call is the one that was tapped.
    if (await isDepartureRight()) await offer.call();
  };

  const { paymentData, plan, choose } = offer.payment;
  /** Prices are shown once their discounts are known: before, they would be too high. */
  const isPriced = !!offer.standardPrice.data && (!!plan || paymentData.isLoadingError);

  const search = (type: PlaceKind, field: keyof Trip) => () =>
    push('DrivingAgentSearchLocation', {
      type,
      isShowBookmarkBar: true,
      onSelectLocation: (found) => {
        // The departure may have changed while the user searched.
        navigation.setParams({ [field]: found });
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
            onPressDepartureLocation={search('DEPARTURE', 'departureLocation')}
            onPressWaypointLocation={search('WAYPOINT', 'waypointLocation')}
            onPressArrivalLocation={search('ARRIVAL', 'arrivalLocation')}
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
          {paymentData.isLoadingError ? (
            <LoadErrorLine errorSubject="결제 정보를" onRetry={paymentData.refetch} style={styles.failure} />
          ) : (
            <PaymentRow plan={plan} onPress={choose} />
          )}
        </View>
        <Button text="대리 호출하기" disabled={!offer.canCall} onPress={() => lockWhile(call)} />
      </DrivingAgentBottomSheet>
    </View>
  );
}
