import { ComingSoon } from '@/design-system/ComingSoon';

export const GNBListScreen = () => <ComingSoon title="더보기" />;
