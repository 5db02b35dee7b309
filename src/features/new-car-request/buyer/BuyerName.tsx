import { KVTextInput } from '@/design-system/KVTextInput';

export type BuyerUserInfo = { userName: string; phoneNumber: string };

/** The name of the profile, which cannot be changed here. */
export const BuyerName = ({ userName, hasLabel = false }: { userName: string; hasLabel?: boolean }) => (
  <KVTextInput
    label={hasLabel ? '고객정보' : undefined}
    accessibilityLabel="이름"
    isRequired
    editable={false}
    value={userName}
  />
);
