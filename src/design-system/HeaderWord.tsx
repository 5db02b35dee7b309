import { KVPressable } from './KVPressable';
import { KVText } from './KVText';
import { useKVTheme } from './theme';
import { touchRoom } from './touchRoom';

type Props = { text: string; onPress: () => unknown; disabled?: boolean; color?: string };

/** A plain word at the right of a header, for what is done less often: "수정", and in red "삭제". */
export function HeaderWord({ text, color, ...press }: Props) {
  const { gray500 } = useKVTheme();
  return (
    <KVPressable hitSlop={touchRoom(24)} {...press}>
      <KVText b4 color={color ?? gray500}>
        {text}
      </KVText>
    </KVPressable>
  );
}
