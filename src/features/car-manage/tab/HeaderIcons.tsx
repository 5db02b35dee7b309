import { useUser } from '@/core/atoms';
import { CONNECTED_CAR_LIST } from '@/core/constants/connectedCars';
import { push } from '@/core/navigation';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useKVStyles } from '@/design-system/scaling';
import { useAutoWrite } from '@/features/expenditure/public';
import { useMyCar } from '@/features/my-car/public';
import { system } from '@/platform/system';
import { NotificationIconButton } from './NotificationIconButton';

/**
 * The buttons of the tab's header. "연동" shows for cars that can be linked, and on Android, where the app can record
 * expenses automatically. Without a car it shows as long as that is on: the user must be able to switch it off.
 */
export function HeaderIcons() {
  const { isSignedIn } = useUser();
  const { mainCar } = useMyCar();
  const { NOTIFICATION, SMS } = useAutoWrite().autoWriteOnOffSetting;
  const hasConnectSettings = mainCar
    ? system.os === 'android' || String(mainCar.makerId ?? 0) in CONNECTED_CAR_LIST
    : NOTIFICATION || SMS;
  const { adjustScale } = useKVStyles();
  return (
    // This tab's header has less padding at its right edge: these 12 points put the bell where other tabs have it.
    <RowView gap={12} style={{ paddingRight: adjustScale(12) }}>
      {isSignedIn && hasConnectSettings && (
        <KVPressable
          onPress={() => push('DataConnectSetting')}
          style={{ flexDirection: 'row', alignItems: 'center', gap: adjustScale(2), paddingHorizontal: adjustScale(8) }}
        >
          <KVIcon icon="icon-infinity-24" />
          <KVText b5 weight="600">
            연동
          </KVText>
        </KVPressable>
      )}
      <NotificationIconButton entryPoint="carManage" />
    </RowView>
  );
}
