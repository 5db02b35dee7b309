import { useRef } from 'react';
import { ScrollView } from 'react-native';
import { push } from '@/core/navigation';
import { createOverlayHost } from '@/core/overlayHost';
import { type BottomSheetHandle, KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVPressable } from '@/design-system/KVPressable';
import { useOverlayItem } from '@/design-system/overlay/useOverlayItem';
import { Button } from '@/design-system/ui-kit';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { CreditCardItem } from '../cards/CreditCardItem';
import type { CreditCardRecord } from '../cards/paymentApi';

/** `isFailed`: the card that was refused. It cannot be chosen. */
type CardOption = CreditCardRecord & { isFailed: boolean };
type SheetParams = {
  cardList: CardOption[];
  onSelectCard: (card: CardOption) => unknown;
  /** Called when the user closes the sheet without a choice. */
  onCloseWithBackdropPress: () => unknown;
  /** Called when the user has left for the registration of a card. */
  onOpenRegistration?: () => unknown;
};
/** Called when the sheet has slid out, with the function that carries out what the user has done. */
type OnSlidOut = { onSlidOut: (callback: () => unknown) => void };
const host = createOverlayHost<SheetParams | undefined>();

const createStyles = ({ adjustScale, basePadding }: StyleValues) => ({
  list: { flexGrow: 0 },
  content: { paddingTop: adjustScale(20), paddingHorizontal: basePadding, gap: adjustScale(4) },
  card: { paddingVertical: adjustScale(8) },
  button: { marginTop: adjustScale(12) },
});

function CardChangeSheet(props: SheetParams & OnSlidOut) {
  const { cardList, onSelectCard, onCloseWithBackdropPress, onOpenRegistration, onSlidOut } = props;
  const { styles, error } = useResponsiveStyle(createStyles);
  const sheet = useRef<BottomSheetHandle>(null);
  /** The callback of the first tap, which runs when the sheet has slid out. Undefined if the user closes the sheet. */
  const tapCallback = useRef<() => unknown>(undefined);
  const closeThen = (callback: () => unknown) => {
    tapCallback.current ??= callback;
    sheet.current?.close();
  };
  const openRegistration = () => {
    if (tapCallback.current) return;
    // An empty callback, so that the sheet does not count as closed without a choice.
    closeThen(() => {});
    push('RegisterPaymentMethodInput');
    onOpenRegistration?.();
  };
  return (
    <KVBottomSheet
      ref={sheet}
      label="결제 수단 변경"
      visible
      type="base"
      canCloseBackdropPress
      onClose={() => onSlidOut(tapCallback.current ?? onCloseWithBackdropPress)}
    >
      <ScrollView style={styles.list} contentContainerStyle={styles.content}>
        {cardList.map((card) => (
          <KVPressable
            key={card.cardUid}
            disabled={card.isFailed}
            // The choice charges the card.
            isIrreversible
            onPress={() => closeThen(() => onSelectCard(card))}
            style={styles.card}
          >
            <CreditCardItem
              creditCard={card}
              description={card.isFailed ? '결제에 실패했어요. 다른 카드를 선택해 주세요.' : undefined}
              descriptionColor={error}
            />
          </KVPressable>
        ))}
        <Button
          text="결제 수단 등록"
          // The sheet also opens by itself, under a finger that has just registered a card.
          isIrreversible
          variant="outline-secondary"
          size={48}
          icon={{ icon: 'icon-plus-black-16', size: 16, position: 'left' }}
          gap={4}
          onPress={openRegistration}
          containerStyle={styles.button}
        />
      </ScrollView>
    </KVBottomSheet>
  );
}

/** Offers other cards after one has been refused. Mounted once. */
export function ChangePaymentMethodBottomSheet() {
  const { id, item, hide } = useOverlayItem(host);
  if (!item) return null;
  /** Does not call back if `close` below has closed the sheet meanwhile. */
  const hideThen = (callback: () => unknown) => {
    if (hide()) callback();
  };
  return <CardChangeSheet key={id} {...item} onSlidOut={hideThen} />;
}

ChangePaymentMethodBottomSheet.open = (params: SheetParams) => host.open(params);
ChangePaymentMethodBottomSheet.close = () => host.open(undefined);
