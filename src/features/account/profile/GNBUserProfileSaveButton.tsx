import { HeaderTextButton } from '@/design-system/HeaderTextButton';
import { useKVTheme } from '@/design-system/theme';

type Props = { isActive: boolean; isSaving: boolean; onPress: () => unknown };

/** The header's "저장". It also saves an unchanged profile: the colour alone tells whether there are changes. */
export function GNBUserProfileSaveButton({ isActive, isSaving, onPress }: Props) {
  const { green500, gray500 } = useKVTheme();
  return (
    <HeaderTextButton isMain text="저장" color={isActive ? green500 : gray500} isBusy={isSaving} onPress={onPress} />
  );
}
