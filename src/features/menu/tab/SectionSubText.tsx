import { KVText } from '@/design-system/KVText';
import { useKVTheme } from '@/design-system/theme';

/** The short text before the caret of a menu row. */
export const SectionSubText = ({ title }: { title: string }) => (
  <KVText b5 weight="600" color={useKVTheme()['secondary-blue500']}>
    {title}
  </KVText>
);
