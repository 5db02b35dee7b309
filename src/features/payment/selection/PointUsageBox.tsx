import { View } from 'react-native';
import { addCommas } from '@/core/format';
import { KVText } from '@/design-system/KVText';
import { KVToggle } from '@/design-system/KVToggle';
import { RowView } from '@/design-system/RowView';
import { useKVTheme } from '@/design-system/theme';
import { REQUIRED_MIN_POINT } from '../cards/limits';
import { UsageBox } from './UsageBox';

type Props = {
  isUsePoint: boolean;
  onToggleUsePoint: () => unknown;
  /** Undefined until it has loaded. */
  totalPoint?: number;
  usedPoint: number;
  isDisabled: boolean;
};

export function PointUsageBox({ isUsePoint, onToggleUsePoint, totalPoint, usedPoint, isDisabled }: Props) {
  const { gray300, gray500 } = useKVTheme();
  const balanceText = totalPoint === undefined ? '' : `보유 ${addCommas(totalPoint)}P`;
  const isEnough = totalPoint === undefined || totalPoint >= REQUIRED_MIN_POINT;
  return (
    <UsageBox
      accessibilityRole="switch"
      accessibilityLabel={balanceText ? `포인트, ${balanceText}` : '포인트'}
      aria-checked={isUsePoint}
      disabled={isDisabled}
      onPress={onToggleUsePoint}
    >
      <View style={{ flexShrink: 1 }}>
        <KVText b4 weight="600">
          포인트
        </KVText>
        <KVText dt1 color={gray500}>
          {isEnough ? balanceText : `${addCommas(REQUIRED_MIN_POINT)}P 부터 사용 가능해요 (${balanceText})`}
        </KVText>
      </View>
      <RowView gap={8}>
        <KVText b4 weight="600" color={isUsePoint ? undefined : gray300}>
          {totalPoint === undefined ? '' : `${addCommas(isUsePoint ? usedPoint : 0)}P`}
        </KVText>
        {/* The row is the switch that screen readers and keyboards find. */}
        <KVToggle onOff={isUsePoint} onToggle={onToggleUsePoint} isDisabled={isDisabled} aria-hidden tabIndex={-1} />
      </RowView>
    </UsageBox>
  );
}
