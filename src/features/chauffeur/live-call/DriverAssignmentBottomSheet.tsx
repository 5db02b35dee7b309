import { View } from 'react-native';
import { callToCompany } from '@/core/call';
import { joinTexts } from '@/core/format';
import { KVImage } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { useKVStyles } from '@/design-system/scaling';
import { Button } from '@/design-system/ui-kit';
import { DrivingAgentBottomSheet } from '../map/DrivingAgentBottomSheet';
import { dispatchedTitle } from './titles';
import { useSeconds } from './useSeconds';

type Props = { driverName: string; driverPhoneNumber: string };

/** The sheet while a driver is on the way. */
export function DriverAssignmentBottomSheet({ driverName, driverPhoneNumber }: Props) {
  const { adjustScale } = useKVStyles();
  const size = adjustScale(94);
  return (
    <DrivingAgentBottomSheet
      // After the fifth second the title stays the same.
      title={dispatchedTitle(useSeconds(5))}
      desc="고객님의 위치 확인을 위해 기사님께 연락이 올 수도 있어요"
    >
      <View style={{ alignItems: 'center', gap: adjustScale(12), marginVertical: adjustScale(16) }}>
        <KVImage img="img_driver" width={size} height={size} style={{ borderRadius: size / 2 }} />
        <KVText b3 weight="700">
          {joinTexts(driverName, '기사님')}
        </KVText>
      </View>
      <Button
        text="기사님께 전화하기"
        disabled={!driverPhoneNumber}
        onPress={() => callToCompany(driverPhoneNumber).catch(() => {})}
      />
    </DrivingAgentBottomSheet>
  );
}
