import { CloseHeader } from '@/design-system/CloseHeader';
import type { KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';

export const NewCarTermsOfUseHeader = ({ title, ...header }: KVNavigationHeaderProps & { title?: string }) => (
  <CloseHeader {...header} options={{ title }} />
);
