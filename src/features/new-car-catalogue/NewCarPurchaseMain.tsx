import { ComingSoon } from '@/design-system/ComingSoon';

export const NewCarPurchaseMain = () => <ComingSoon title="신차구매" />;
