import { returnTo } from '@/core/navigation';
import { createOverlayHost } from '@/core/overlayHost';
import { useOverlayItem } from '@/design-system/overlay/useOverlayItem';
import { GateSheet } from './GateSheet';

const host = createOverlayHost<true>();

/** Asks a user without a car to register one. Mounted once; `CarRegistRequiredModal.open` reaches it. */
export function CarRegistRequiredModal() {
  const { item, hide } = useOverlayItem(host);
  if (!item) return null;
  return (
    <GateSheet
      title="차량 등록 후 이용해 주세요"
      description="주행거리, 지출기록 등 차량을 직접 관리하실 수 있어요"
      buttonText="차량 등록하기"
      onClose={(reason) => {
        hide();
        if (reason === 'button') returnTo('CarRegistMain');
      }}
    />
  );
}

CarRegistRequiredModal.open = () => host.open(true);
