import type { StyleProp, ViewStyle } from 'react-native';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVText } from '@/design-system/KVText';
import { KVTooltip } from '@/design-system/KVTooltip';
import { RowView } from '@/design-system/RowView';
import { useKVTheme } from '@/design-system/theme';

type Props = {
  containerStyle?: StyleProp<ViewStyle>;
  hasClose?: boolean;
  onClosePress?: () => unknown;
  arrowLeft?: number;
  /** Puts the pointer at the lower edge. */
  reverseArrow?: boolean;
};

/** Advises the user to compare several quotes. */
export function NewCarMatchingTooltip(props: Props) {
  const { containerStyle, hasClose, onClosePress, arrowLeft, reverseArrow = true } = props;
  const { white } = useKVTheme();
  return (
    <KVTooltip containerStyle={containerStyle} reverseArrow={reverseArrow} arrowLeft={arrowLeft}>
      <RowView gap={8} alignItems="flex-start" justifyContent={onClosePress ? 'space-between' : 'center'}>
        <KVText b5 color={white} textAlign={onClosePress ? 'left' : 'center'}>
          {'여러 명의 딜러와 상담하고\n견적을 비교해보세요!'}
        </KVText>
        {hasClose && <KVIconButton icon="icon-close-white-24" label="닫기" onPress={onClosePress} />}
      </RowView>
    </KVTooltip>
  );
}
