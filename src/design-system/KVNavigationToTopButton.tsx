import { KVIconButton } from './KVIconButton';

/** The cross that leaves a flow of several steps. The screen decides where it leads. */
export const KVNavigationToTopButton = ({ onPress }: { onPress: () => unknown }) => (
  <KVIconButton icon="icon-close-24" label="닫기" onPress={onPress} />
);
