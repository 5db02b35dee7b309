import { ComingSoon } from '@/design-system/ComingSoon';

export const DrivingAgentMain = () => <ComingSoon title="대리호출" />;
