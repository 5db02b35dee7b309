import type { StyleProp, ViewStyle } from 'react-native';
import { isNotFound } from '@/api/envelopes';
import { KVText } from '@/design-system/KVText';
import { LoadErrorLine } from '@/design-system/LoadError';
import { useKVTheme } from '@/design-system/theme';

type Props = { error: unknown; onRetry: () => unknown; style?: StyleProp<ViewStyle> };

/** Takes the place of a dealer who has not loaded. The server no longer knows one who has left. */
export function DealerLoadError({ error, onRetry, style }: Props) {
  const { gray500 } = useKVTheme();
  if (!isNotFound(error)) return <LoadErrorLine errorSubject="딜러 정보를" onRetry={onRetry} style={style} />;
  return (
    <KVText b5 color={gray500} containerStyle={style}>
      활동을 종료한 딜러예요
    </KVText>
  );
}
