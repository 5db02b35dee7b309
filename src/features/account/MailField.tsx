import { KVTextInput, type KVTextInputProps } from '@/design-system/KVTextInput';

export const MAIL_FORMAT_ERROR = { type: 'error', text: '올바른 이메일 형식을 입력해 주세요' };

/** The keyboard must not capitalise or correct an address. The space that it adds after a suggestion is removed. */
export const MailField = ({ onChangeText, ...props }: KVTextInputProps) => (
  <KVTextInput
    label="이메일"
    placeholder="example@email.com"
    keyboardType="email-address"
    autoCapitalize="none"
    autoCorrect={false}
    autoComplete="email"
    textContentType="emailAddress"
    onChangeText={(text) => onChangeText?.(text.replace(/\s/g, ''))}
    {...props}
  />
);
