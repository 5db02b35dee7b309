import { KVPressable } from './KVPressable';
import { KVText } from './KVText';
import { useKVTheme } from './theme';

type Props = {
  text: string;
  onPress: () => unknown;
  disabled?: boolean;
  color?: string;
  /** Bold, for the screen's main action ("저장"), not for "수정" or "삭제". */
  isMain?: boolean;
  /** The action still runs. */
  isBusy?: boolean;
};

/** A button without a box, for the right end of a header. */
export function HeaderTextButton({ text, color, disabled, isMain, isBusy, onPress }: Props) {
  const { gray500 } = useKVTheme();
  return (
    <KVPressable
      accessibilityLabel={text}
      isBusy={isBusy}
      disabled={disabled}
      onPress={onPress}
      style={{ alignItems: 'center' }}
    >
      <KVText b4 weight={isMain ? '600' : undefined} color={color ?? gray500}>
        {text}
      </KVText>
    </KVPressable>
  );
}
