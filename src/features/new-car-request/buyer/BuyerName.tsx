import { KVTextInput } from '@/design-system/KVTextInput';

export type BuyerUserInfo = { userName: string; phoneNumber: string };

/** As the profile has it. */
export const BuyerName = ({ userName, hasLabel = false }: { userName: string; hasLabel?: boolean }) => (
  <KVTextInput
    label={hasLabel ? '고객정보' : undefined}
    accessibilityLabel="이름"
    isRequired
    editable={false}
    value={userName}
  />
);
