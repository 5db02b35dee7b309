import { KVText } from './KVText';
import { TurningSpinner } from './Loading';
import { WaitWindow, type WaitWindowProps } from './overlay/WaitWindow';
import { useKVTheme } from './theme';

type Props = WaitWindowProps & { visible: boolean; desc?: string };

/** Dims the screen while the user has to wait for a request. Its owner hides it, also when the request fails. */
export function KVLoadingModal({ visible, desc, onBack }: Props) {
  const { black50, white } = useKVTheme();
  if (!visible) return null;
  return (
    <WaitWindow onBack={onBack} label={desc || '불러오는 중'} backgroundColor={black50} color={white}>
      <TurningSpinner label={desc} />
      {!!desc && (
        <KVText color={white} textAlign="center">
          {desc}
        </KVText>
      )}
    </WaitWindow>
  );
}
