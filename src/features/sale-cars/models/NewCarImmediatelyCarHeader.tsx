import { push } from '@/core/navigation';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVNavigationHeader, type KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';

export const NewCarImmediatelyCarHeader = (props: KVNavigationHeaderProps) => (
  <KVNavigationHeader
    {...props}
    rightComponent={
      <KVIconButton icon="icon-faq-24" label="자주 묻는 질문" onPress={() => push('NewCarImmediatelyCarFAQ')} />
    }
  />
);
