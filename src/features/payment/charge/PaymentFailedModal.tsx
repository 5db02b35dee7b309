import { useEffect } from 'react';
import { createOverlayHost } from '@/core/overlayHost';
import { KVBaseModal } from '@/design-system/KVBaseModal';
import { KVText } from '@/design-system/KVText';
import { useOverlayItem } from '@/design-system/overlay/useOverlayItem';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

export type PaymentFailure = {
  errorMessage?: string;
  /** Opens the choice of cards at once, and again by "재시도": both do what "결제 수단 변경" does. */
  opensCards?: boolean;
  onRetry: () => unknown;
  onCallCS: () => unknown;
  /** The dialog stays open until the caller hides it, because the user's cards may have to load first. */
  onChangePaymentMethod: (dialog: { isOpen: () => boolean; hide: () => unknown }) => unknown;
};
const host = createOverlayHost<PaymentFailure | undefined>();

/** The dialog after a failed payment. The user must choose one of its three buttons. Mounted once. */
export function PaymentFailedModal() {
  const { adjustScale, error, gray500, info } = useResponsiveStyle();
  const { id, item, isOpen, hide } = useOverlayItem(host);
  const openCards = () => item?.onChangePaymentMethod({ isOpen, hide });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each failure
  useEffect(() => {
    if (item?.opensCards) void openCards();
  }, [item]);
  if (!item) return null;
  /** Closes the dialog first, so that a second tap does nothing. */
  const hideThen = (callback: () => unknown) => () => {
    if (hide()) callback();
  };
  return (
    <KVBaseModal
      key={id}
      visible
      title="결제에 실패했어요"
      cancelTitle="결제 수단 변경"
      onCancelPress={openCards}
      confirmTitle="재시도"
      isIrreversible
      onConfirmPress={item.opensCards ? () => void openCards() : hideThen(item.onRetry)}
    >
      {!!item.errorMessage && (
        <KVText b4 color={error} textAlign="center" containerStyle={{ marginTop: adjustScale(16) }}>
          {item.errorMessage}
        </KVText>
      )}
      <KVText b5 color={gray500} textAlign="center" containerStyle={{ marginTop: adjustScale(16) }}>
        {'결제 수단을 확인 후 재시도 해주세요.\n지속적으로 결제가 안되신다면\n'}
        <KVText
          b5
          accessibilityRole="link"
          color={info}
          onPress={hideThen(item.onCallCS)}
          style={{ textDecorationLine: 'underline' }}
        >
          고객센터
        </KVText>
        로 문의해 주세요.
      </KVText>
    </KVBaseModal>
  );
}

PaymentFailedModal.open = (failure: PaymentFailure) => host.open(failure);
PaymentFailedModal.close = () => host.open(undefined);
