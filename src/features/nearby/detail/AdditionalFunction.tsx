import type { IconKey } from '@/design-system/assetRegistry';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';

type ButtonProps = { icon: IconKey; text: string; isPressed?: boolean; onPress: () => unknown };

function FunctionButton({ icon, text, isPressed, onPress }: ButtonProps) {
  const { adjustScale } = useKVStyles();
  return (
    <KVPressable
      aria-selected={isPressed}
      pressedOpacity={0.8}
      onPress={onPress}
      style={{
        alignItems: 'center',
        gap: adjustScale(4),
        minWidth: adjustScale(88),
        paddingVertical: adjustScale(12),
      }}
    >
      <KVIcon icon={icon} />
      <KVText dt1>{text}</KVText>
    </KVPressable>
  );
}

type Props = { isLike: boolean; onPressFavorites: () => unknown; onPressPathGuide: () => unknown };

export function AdditionalFunction({ isLike, onPressFavorites, onPressPathGuide }: Props) {
  const { gray100 } = useKVTheme();
  return (
    <RowView justifyContent="center" gap={24} style={{ borderBottomWidth: 1, borderColor: gray100 }}>
      <FunctionButton
        icon={isLike ? 'icon-favorites-filled-24' : 'icon-favorites-24'}
        text="즐겨찾기"
        isPressed={isLike}
        onPress={onPressFavorites}
      />
      <FunctionButton icon="icon-guide-24" text="경로안내" onPress={onPressPathGuide} />
    </RowView>
  );
}
