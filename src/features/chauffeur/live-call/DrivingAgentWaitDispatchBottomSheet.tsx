import { View } from 'react-native';
import { Button } from '@/design-system/ui-kit';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { DrivingAgentCallPriceCard } from '../call/DrivingAgentCallPriceCard';
import { DrivingAgentBottomSheet } from '../map/DrivingAgentBottomSheet';
import { DiscountLine } from './DiscountLine';
import { DrivingAgentRouteDotList } from './DrivingAgentRouteDotList';
import { waitingTitle } from './titles';
import { useSeconds } from './useSeconds';

type Props = {
  locationList: string[];
  /** In won, after the discount. */
  price: number;
  discountAmount: number;
  onPressChangeCallPrice: () => unknown;
};

/** Seconds after which the sheet suggests a higher price. */
const SUGGEST_PRICE_AFTER = 10;

const createStyles = ({ adjustScale }: StyleValues) => ({
  content: { gap: adjustScale(16), marginTop: adjustScale(8) },
});

/** The sheet while a driver is being looked for. */
export function DrivingAgentWaitDispatchBottomSheet(props: Props) {
  const { locationList, price, discountAmount, onPressChangeCallPrice } = props;
  const { styles } = useResponsiveStyle(createStyles);
  const seconds = useSeconds();
  const isLongWait = seconds >= SUGGEST_PRICE_AFTER;
  return (
    <DrivingAgentBottomSheet
      title={waitingTitle(seconds)}
      desc={isLongWait ? '기사님이 배정되지 않는 경우,\n요금을 변경하여 다시 호출해보세요.' : undefined}
    >
      <View style={styles.content}>
        <DrivingAgentRouteDotList locationList={locationList} />
        <DrivingAgentCallPriceCard label="호출 요금" price={price} isActive />
        <DiscountLine discountAmount={discountAmount} />
        {isLongWait && <Button text="요금 변경하기" variant="outline-primary" onPress={onPressChangeCallPrice} />}
      </View>
    </DrivingAgentBottomSheet>
  );
}
