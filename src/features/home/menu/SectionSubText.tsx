import { KVText } from '@/design-system/KVText';
import { useKVTheme } from '@/design-system/theme';

/** What a menu row tells before its caret. */
export const SectionSubText = ({ title }: { title: string }) => (
  <KVText b5 weight="600" color={useKVTheme()['secondary-blue500']}>
    {title}
  </KVText>
);
