import { useState } from 'react';
import { View } from 'react-native';
import { RowView } from '@/design-system/RowView';
import { Button } from '@/design-system/ui-kit';
import { useAnnouncement } from '@/design-system/useAnnouncement';
import { useFormLock } from '@/design-system/useFormLock';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { DrivingAgentCallPriceCard } from '../call/DrivingAgentCallPriceCard';
import { DrivingAgentBottomSheet } from '../map/DrivingAgentBottomSheet';
import type { CallType } from '../start-call/prices';
import { DiscountLine } from './DiscountLine';

const TITLE = '기사님을 찾지 못했어요';
const LABELS: Record<CallType, string> = { FAST: '빠른 호출', NORMAL: '현재 호출 요금' };

type Props = {
  /** `price`: in won, after the discount. */
  callTypeList: { type: CallType; price: number }[];
  discountAmount: number;
  onPressRetryCall: (price: number) => unknown;
  onPressChangeCallPrice: () => unknown;
};

const createStyles = ({ adjustScale }: StyleValues) => ({
  content: { gap: adjustScale(16), marginTop: adjustScale(8) },
  cards: { gap: adjustScale(8) },
  button: { flex: 1 },
});

/** The sheet that offers to call again when no driver was found in time. */
export function DrivingAgentDispatchTimeoutBottomSheet(props: Props) {
  const { callTypeList, discountAmount, onPressRetryCall, onPressChangeCallPrice } = props;
  const { styles } = useResponsiveStyle(createStyles);
  useAnnouncement(TITLE, false);
  const [selectedType, setSelectedType] = useState<CallType>('FAST');
  const { lock, lockWhile } = useFormLock();
  const selectedOffer = callTypeList.find(({ type }) => type === selectedType);
  return (
    <DrivingAgentBottomSheet title={TITLE} desc="추천 요금으로 다시 호출하여 빠르게 배정 받아보세요!">
      <View style={styles.content}>
        <View style={[styles.cards, lock]}>
          {callTypeList.map(({ type, price }) => (
            <DrivingAgentCallPriceCard
              key={type}
              label={LABELS[type]}
              price={price}
              isActive={type === selectedType}
              onPress={() => setSelectedType(type)}
            />
          ))}
        </View>
        <DiscountLine discountAmount={discountAmount} />
        <RowView gap={8}>
          <Button
            text="다시 호출하기"
            isIrreversible
            onPress={() => selectedOffer && lockWhile(() => onPressRetryCall(selectedOffer.price))}
            containerStyle={styles.button}
          />
          <Button
            text="요금 변경하기"
            variant="outline-primary"
            onPress={onPressChangeCallPrice}
            // While a call is being sent, another price would not reach it.
            containerStyle={[styles.button, lock]}
          />
        </RowView>
      </View>
    </DrivingAgentBottomSheet>
  );
}
