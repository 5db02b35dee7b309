import { View } from 'react-native';
import { joinTexts } from '@/core/format';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useAnnouncement } from '@/design-system/useAnnouncement';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { DrivingAgentCallPriceCard } from '../call/DrivingAgentCallPriceCard';
import { DrivingAgentBottomSheet } from '../map/DrivingAgentBottomSheet';
import { DrivingAgentRouteDotList } from './DrivingAgentRouteDotList';

const TITLE = '기사님이 운행 중이에요';

type Props = {
  locationList: string[];
  /** In won, after the discount. */
  price: number;
  driverName: string;
  /** Korean time, "14:05"; empty while it is not known. */
  drivingStartAt: string;
};

/** The sheet during the drive. */
export function DrivingAgentDrivingBottomSheet({ locationList, price, driverName, drivingStartAt }: Props) {
  const { adjustScale, error } = useResponsiveStyle();
  useAnnouncement(TITLE, false);
  return (
    <DrivingAgentBottomSheet
      title={TITLE}
      desc={drivingStartAt && joinTexts(driverName, `기사님이 ${drivingStartAt}분에 운행을 시작했어요`)}
    >
      <View style={{ gap: adjustScale(16), marginTop: adjustScale(8) }}>
        <DrivingAgentRouteDotList locationList={locationList} />
        <DrivingAgentCallPriceCard label="자동 결제 금액" price={price} isActive />
        <RowView gap={4} justifyContent="center">
          <KVIcon icon="icon-alert-red-24" size={20} />
          <KVText b5 weight="600" color={error}>
            운행 후 기사님께 직접 결제하지 마세요!
          </KVText>
        </RowView>
      </View>
    </DrivingAgentBottomSheet>
  );
}
