import { useState } from 'react';
import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { useIsOnTop } from '@/core/useScreenStatus';
import { KVBaseModal } from '@/design-system/KVBaseModal';
import { useBackKey } from '@/design-system/overlay/useBackKey';
import { useShortcutNavigation } from '@/gates/shortcuts/useShortcutNavigation';
import { system } from '@/platform/system';
import { DrivingAgentMapHeader } from '../map/DrivingAgentMapHeader';
import { nameOf } from '../places/drivingAgentLocation';
import { koreanTime } from '../serverTime';
import { FAST_CALL_EXTRA_PRICE } from '../start-call/prices';
import { useRestOnChange } from '../useRestOnChange';
import { CallMap } from './CallMap';
import { CancelCallAfterDispatchModal } from './CancelCallAfterDispatchModal';
import { DriverAssignmentBottomSheet } from './DriverAssignmentBottomSheet';
import { DrivingAgentCancelCallBottomSheet } from './DrivingAgentCancelCallBottomSheet';
import { DrivingAgentChangeCallPriceBottomSheet } from './DrivingAgentChangeCallPriceBottomSheet';
import { DrivingAgentDispatchTimeoutBottomSheet } from './DrivingAgentDispatchTimeoutBottomSheet';
import { DrivingAgentDrivingBottomSheet } from './DrivingAgentDrivingBottomSheet';
import { DrivingAgentWaitDispatchBottomSheet } from './DrivingAgentWaitDispatchBottomSheet';
import { useLiveCall } from './useLiveCall';
import { useRemainingTime } from './useRemainingTime';

/** A call from the search for a driver to the end of the drive. The call goes on when the user leaves the screen. */
export default function DrivingAgentCallMainScreen(props: ScreenProps<'DrivingAgentCallMain'>) {
  const call = useLiveCall(props);
  const { departureLocation: departure, waypointLocation: waypoint, arrivalLocation: arrival } = call.trip;
  const { status, price, discountAmount, driver } = call;
  const remainingTime = useRemainingTime(departure, arrival, status === 'DRIVING');
  const { navigateByScreenTypes } = useShortcutNavigation();
  // The back key does the same as "홈으로" in the header.
  useBackKey({ isActive: useIsOnTop(), onBack: () => void navigateByScreenTypes('NewCarTab', 'tab') });
  const [visibleDialog, setVisibleDialog] = useState<'price' | 'cancel'>();
  const [lastStatus, setLastStatus] = useState(status);
  if (status !== lastStatus) {
    setLastStatus(status);
    // The visible dialog was about the call's last status. It stays only if the search ends and the user may call again:
    // a price that the user has chosen then goes out with the new call.
    const canCallAgain = lastStatus === 'WAIT' && status === 'TIMEOUT' && !call.isOverExpirationLimit;
    if (!canCallAgain) setVisibleDialog(undefined);
  }
  useRestOnChange(visibleDialog ? undefined : status);
  const closeDialog = () => setVisibleDialog(undefined);
  const locationList = [departure, waypoint, arrival].flatMap((place) => (place ? [nameOf(place)] : []));
  const sheetProps = { locationList, price, discountAmount, onPressChangeCallPrice: () => setVisibleDialog('price') };

  return (
    <View style={{ flex: 1, overflow: 'hidden' }}>
      <CallMap status={status} departure={departure} arrival={arrival} remainingTime={remainingTime} />
      {visibleDialog !== 'price' && (
        <DrivingAgentMapHeader
          // iPhones have no back key: without the button, the user could only cancel the call.
          backButtonType={status === 'DISPATCH' || status === 'DRIVING' || system.os === 'ios' ? 'HOME' : undefined}
          onPressCancelCall={status === 'DRIVING' ? undefined : () => setVisibleDialog('cancel')}
        />
      )}
      {status === 'WAIT' && <DrivingAgentWaitDispatchBottomSheet {...sheetProps} />}
      {status === 'TIMEOUT' && (
        <DrivingAgentDispatchTimeoutBottomSheet
          {...sheetProps}
          callTypeList={[
            { type: 'FAST', price: price + FAST_CALL_EXTRA_PRICE },
            { type: 'NORMAL', price },
          ]}
          onPressRetryCall={call.offerPrice}
        />
      )}
      {status === 'DISPATCH' && (
        <DriverAssignmentBottomSheet driverName={driver?.name ?? ''} driverPhoneNumber={driver?.phoneNumber ?? ''} />
      )}
      {status === 'DRIVING' && (
        <DrivingAgentDrivingBottomSheet
          locationList={locationList}
          price={price}
          driverName={driver?.name ?? ''}
          drivingStartAt={koreanTime(call.drivingStartedAt).time}
        />
      )}
      <DrivingAgentChangeCallPriceBottomSheet
        visible={visibleDialog === 'price'}
        initialPrice={price}
        // After a timeout, the sheet stays until the new call has been made. A changed price shows at once.
        onChangePayPrice={(newPrice) => {
          const request = call.offerPrice(newPrice);
          return status === 'TIMEOUT' ? request : undefined;
        }}
        onClose={closeDialog}
      />
      <DrivingAgentCancelCallBottomSheet
        visible={visibleDialog === 'cancel' && status !== 'DISPATCH'}
        desc={'고객님의 호출을 최우선으로 찾고 있어요.\n배정이 안되신다면 요금을 높여서\n다시 호출해보세요!'}
        onClose={closeDialog}
        onPressCancelCall={call.cancel}
      />
      <CancelCallAfterDispatchModal
        visible={visibleDialog === 'cancel' && status === 'DISPATCH'}
        onClose={closeDialog}
        onPressCancelCall={call.cancel}
      />
      <KVBaseModal
        visible={call.isOverExpirationLimit}
        title="호출 가능한 기사님을 찾지 못했어요"
        desc="잠시 후 다시 이용해주세요."
        confirmTitle="홈으로"
        onConfirmPress={call.giveUp}
      />
    </View>
  );
}
