import { HeaderWord } from '@/design-system/HeaderWord';
import { useKVTheme } from '@/design-system/theme';

type Props = { isActive: boolean; isSaving: boolean; onPress: () => unknown };

/** Also saves what is unchanged: the colour only tells whether there is something new. */
export function GNBUserProfileSaveButton({ isActive, isSaving, onPress }: Props) {
  const { green500, gray500 } = useKVTheme();
  return <HeaderWord isMain text="저장" color={isActive ? green500 : gray500} isBusy={isSaving} onPress={onPress} />;
}
