import { KVTextInput } from '@/design-system/KVTextInput';

export type BuyerUserInfo = { userName: string; phoneNumber: string };

export const NO_NAME = { type: 'error', text: '이름이 없어 신청할 수 없어요. 고객센터로 문의해 주세요.' } as const;

/** The name of the profile, which cannot be changed here. */
export const BuyerName = ({ userName, hasLabel = false }: { userName: string; hasLabel?: boolean }) => (
  <KVTextInput
    label={hasLabel ? '고객정보' : undefined}
    accessibilityLabel="이름"
    isRequired
    editable={false}
    value={userName}
    feedback={userName ? undefined : NO_NAME}
  />
);
