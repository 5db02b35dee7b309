import type { StyleProp, ViewStyle } from 'react-native';
import { isNotFound } from '@/api/envelopes';
import { GoneLine } from '@/design-system/Gone';
import { LoadErrorLine } from '@/design-system/LoadError';

type Props = { error: unknown; onRetry: () => unknown; style?: StyleProp<ViewStyle> };

/** Takes the place of a dealer who has not loaded. */
export const DealerLoadError = ({ error, onRetry, style }: Props) =>
  isNotFound(error) ? (
    <GoneLine title="딜러 정보를 찾을 수 없어요" style={style} />
  ) : (
    <LoadErrorLine errorSubject="딜러 정보를" onRetry={onRetry} style={style} />
  );
