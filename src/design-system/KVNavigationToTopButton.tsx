import { KVIconButton } from './KVIconButton';

/** Leaves a flow of several steps; where to, the screen decides. */
export const KVNavigationToTopButton = ({ onPress }: { onPress: () => unknown }) => (
  <KVIconButton icon="icon-close-24" label="닫기" onPress={onPress} />
);
