import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { useUnsavedInput } from '@/core/useUnsavedInput';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { KVNavigationToTopButton } from '@/design-system/KVNavigationToTopButton';
import type { EntryStep } from '../routes';
import { askToLeave } from './askToLeave';

/** The header of an entry step. Its X leaves all steps, after a question. A step that changes one field has no X. */
export function StepHeader(props: NativeStackHeaderProps) {
  const { onSubmit, depth }: EntryStep = props.route.params ?? {};
  useUnsavedInput(props.route.key);
  return (
    <KVNavigationHeader
      {...props}
      rightComponent={onSubmit ? undefined : <KVNavigationToTopButton onPress={() => askToLeave(depth)} />}
    />
  );
}
