import { useRef, useState } from 'react';
import { View } from 'react-native';
import { type BottomSheetHandle, KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { Button } from '@/design-system/ui-kit';
import { useFormLock } from '@/design-system/useFormLock';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { DrivingAgentCallPriceCard } from '../call/DrivingAgentCallPriceCard';
import { FAST_CALL_EXTRA_PRICE } from '../start-call/prices';
import { DrivingAgentPriceStepper } from './DrivingAgentPriceStepper';

/** In won. */
const PRICE_STEP = 1000;
const MIN_PRICE = 10_000;
const MAX_PRICE = 999_000;

type Props = {
  /** The call's present price. Like all prices in this sheet, it is what the user pays after coupon and points. */
  initialPrice: number;
  /** If this returns a promise, the sheet stays open until the promise has settled. */
  onChangePayPrice: (price: number) => unknown;
};

const createStyles = ({ adjustScale, basePadding }: StyleValues) => ({
  content: { paddingTop: adjustScale(28), paddingHorizontal: basePadding, gap: adjustScale(24) },
  texts: { gap: adjustScale(4) },
  prices: { gap: adjustScale(24) },
  button: { flex: 1 },
});

/** The sheet's content. Each opening mounts it again, so that the choice starts from the present price. */
function PriceChange({ initialPrice, onChangePayPrice, close }: Props & { close: () => void }) {
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  const [price, setPrice] = useState(initialPrice);
  // A price that is chosen while the call is being sent would not count.
  const { lock, lockWhile } = useFormLock();
  const raisePrice = (amount: number) => setPrice((currentPrice) => Math.min(currentPrice + amount, MAX_PRICE));
  const fastCallPrice = initialPrice + FAST_CALL_EXTRA_PRICE;
  return (
    <View style={styles.content}>
      <View style={styles.texts}>
        <KVText b2 weight="700" textAlign="center">
          요금변경
        </KVText>
        <KVText b5 color={gray500} textAlign="center">
          요금을 높여서 호출하면 기사님 배정율이 올라가요!
        </KVText>
      </View>
      <View style={[styles.prices, lock]}>
        <DrivingAgentPriceStepper
          price={price}
          templateList={[3000, 5000, 10_000]}
          isDisableMinus={price <= MIN_PRICE}
          isDisablePlus={price >= MAX_PRICE}
          onPressMinus={() => setPrice((currentPrice) => Math.max(currentPrice - PRICE_STEP, MIN_PRICE))}
          onPressPlus={() => raisePrice(PRICE_STEP)}
          onPressTemplate={raisePrice}
        />
        <DrivingAgentCallPriceCard
          label="빠른 호출"
          price={fastCallPrice}
          isActive={price === fastCallPrice}
          onPress={() => setPrice(fastCallPrice)}
        />
      </View>
      <RowView gap={8}>
        <Button text="취소하기" variant="solid-assistive" onPress={close} containerStyle={styles.button} />
        <Button
          text="다시 호출하기"
          isIrreversible
          disabled={price === initialPrice}
          onPress={async () => {
            await lockWhile(() => onChangePayPrice(price));
            close();
          }}
          containerStyle={styles.button}
        />
      </RowView>
    </View>
  );
}

/** Changes the price that drivers are offered. */
export function DrivingAgentChangeCallPriceBottomSheet(props: Props & { visible: boolean; onClose: () => void }) {
  const { visible, onClose, ...priceChange } = props;
  const sheet = useRef<BottomSheetHandle>(null);
  return (
    <KVBottomSheet ref={sheet} label="요금변경" visible={visible} type="base" canCloseBackdropPress onClose={onClose}>
      <PriceChange {...priceChange} close={() => sheet.current?.close()} />
    </KVBottomSheet>
  );
}
