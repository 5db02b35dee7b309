import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { KVNavigationToTopButton } from '@/design-system/KVNavigationToTopButton';
import type { EntryStep } from '../routes';
import { askToLeave } from './askToLeave';

/** One step back without a question, or out of the whole entry after one. A single field is only given back. */
export function StepHeader(props: NativeStackHeaderProps) {
  const { onSubmit, depth }: EntryStep = props.route.params ?? {};
  return (
    <KVNavigationHeader
      {...props}
      rightComponent={onSubmit ? undefined : <KVNavigationToTopButton onPress={() => askToLeave(depth)} />}
    />
  );
}
