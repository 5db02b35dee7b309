import type { StyleProp, ViewStyle } from 'react-native';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { KVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';

type Props = { text?: string; onPress: () => unknown; style?: StyleProp<ViewStyle> };

/** In place of what a section could not load. */
export function Retry({ text = '불러오지 못했어요.', onPress, style }: Props) {
  const { gray500 } = useKVTheme();
  return (
    <KVPressable
      onPress={onPress}
      style={[{ flexDirection: 'row', alignItems: 'center', gap: KVStyles().adjustScale(4) }, style]}
    >
      <KVText b5 color={gray500}>
        {text}
      </KVText>
      <KVText b5 weight="600">
        다시 시도
      </KVText>
    </KVPressable>
  );
}
