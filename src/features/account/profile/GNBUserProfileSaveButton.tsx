import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { Spinner } from '@/design-system/Spinner';
import { useKVTheme } from '@/design-system/theme';
import { touchRoom } from '@/design-system/touchRoom';

type Props = { isActive: boolean; isSaving: boolean; onPress: () => unknown };

/** Also saves what is unchanged: the colour only tells whether there is something new. */
export function GNBUserProfileSaveButton({ isActive, isSaving, onPress }: Props) {
  const { green500, gray500 } = useKVTheme();
  return (
    <KVPressable
      accessibilityLabel="저장"
      aria-busy={isSaving}
      disabled={isSaving}
      hitSlop={touchRoom(24, 30)}
      onPress={onPress}
    >
      {isSaving ? (
        <Spinner />
      ) : (
        <KVText b4 weight="600" color={isActive ? green500 : gray500}>
          저장
        </KVText>
      )}
    </KVPressable>
  );
}
