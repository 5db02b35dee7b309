import { KVAnimation } from './KVAnimation';
import { WaitSign } from './Loading';
import { WaitWindow, type WaitWindowProps } from './overlay/WaitWindow';
import { useKVTheme } from './theme';

type Props = WaitWindowProps & { visible: boolean; hasBackdrop?: boolean };

/** A spinner that blocks every touch while a page loads, on a white background or over the screen. */
export function KavrinMarketSpinner({ visible, hasBackdrop = false, onBack }: Props) {
  const { gray900, white } = useKVTheme();
  if (!visible) return null;
  return (
    <WaitWindow onBack={onBack} label="불러오는 중" backgroundColor={hasBackdrop ? white : undefined} color={gray900}>
      <WaitSign>
        <KVAnimation animation="market-load-spinner" loop width={130} height={130} />
      </WaitSign>
    </WaitWindow>
  );
}
