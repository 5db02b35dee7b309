import { useRef } from 'react';
import { ScrollView } from 'react-native';
import { push } from '@/core/navigation';
import { createOverlayHost } from '@/core/overlayHost';
import { type BottomSheetHandle, KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVPressable } from '@/design-system/KVPressable';
import { useOpened } from '@/design-system/overlay/useOpened';
import { KVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { Button } from '@/design-system/ui-kit';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { CreditCardItem } from '../cards/CreditCardItem';
import type { CreditCardRecord } from '../cards/paymentApi';

type TriedCard = CreditCardRecord & { isFailed: boolean };
type CardChange = {
  cardList: TriedCard[];
  onSelectCard: (card: TriedCard) => unknown;
  /** Called when the user closes the sheet without a choice. */
  onCloseWithBackdropPress: () => unknown;
};
type OnGone = { onGone: (next: () => unknown) => void };
const host = createOverlayHost<CardChange | undefined>();

const sheetStyles = () => {
  const { adjustScale, basePadding } = KVStyles();
  return {
    list: { flexGrow: 0 },
    content: { paddingTop: adjustScale(20), paddingHorizontal: basePadding, gap: adjustScale(4) },
    card: { paddingVertical: adjustScale(8) },
    button: { marginTop: adjustScale(12) },
  };
};

function CardChangeSheet({ cardList, onSelectCard, onCloseWithBackdropPress, onGone }: CardChange & OnGone) {
  const { styles } = useResponsiveStyle(sheetStyles);
  const { error } = useKVTheme();
  const sheet = useRef<BottomSheetHandle>(null);
  /** What the first tap has chosen; it runs when the sheet has slid out. Undefined if the user closes the sheet. */
  const next = useRef<() => unknown>(undefined);
  const close = (then: () => unknown) => {
    next.current ??= then;
    sheet.current?.close();
  };
  const register = () => {
    if (next.current) return;
    close(() => {});
    push('RegisterPaymentMethodInput');
  };
  return (
    <KVBottomSheet
      ref={sheet}
      visible
      type="base"
      canCloseBackdropPress
      onClose={() => onGone(next.current ?? onCloseWithBackdropPress)}
    >
      <ScrollView style={styles.list} contentContainerStyle={styles.content}>
        {cardList.map((card) => (
          <KVPressable
            key={card.cardUid}
            disabled={card.isFailed}
            onPress={() => close(() => onSelectCard(card))}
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
          variant="outline-secondary"
          size={48}
          icon={{ icon: 'icon-plus-black-16', size: 16, position: 'left' }}
          gap={4}
          onPress={register}
          containerStyle={styles.button}
        />
      </ScrollView>
    </KVBottomSheet>
  );
}

/** Offers other cards after one has been refused. Mounted once. */
export function ChangePaymentMethodBottomSheet() {
  const { id, item, hide } = useOpened(host);
  if (!item) return null;
  /** If the sheet has been closed from outside meanwhile, the choice does nothing. */
  const leave = (go: () => unknown) => {
    if (hide()) go();
  };
  return <CardChangeSheet key={id} {...item} onGone={leave} />;
}

ChangePaymentMethodBottomSheet.open = (change: CardChange) => host.open(change);
ChangePaymentMethodBottomSheet.close = () => host.open(undefined);
