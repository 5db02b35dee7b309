import { ComingSoon } from '@/design-system/ComingSoon';

export const CarManageTabScreen = () => <ComingSoon title="내차관리" />;
