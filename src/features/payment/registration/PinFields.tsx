import type { Ref } from 'react';
import { View } from 'react-native';
import { KVText } from '@/design-system/KVText';
import { KVTextInput, type KVTextInputRef } from '@/design-system/KVTextInput';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { replacePart } from './cardForm';

type Props = {
  /** The two digits. */
  pin: readonly string[];
  onChange: (pin: string[]) => void;
  /** A ref for the field of each digit. */
  refs: readonly Ref<KVTextInputRef>[];
  onFocus: () => void;
};

const LABEL = '비밀번호 앞 2자리';

/** The first two digits of the card's PIN, each in a field of its own. */
export function PinFields({ pin, onChange, refs, onFocus }: Props) {
  const { green500, adjustScale } = useResponsiveStyle();
  return (
    <View>
      <KVText b5 weight="600" containerStyle={{ paddingVertical: adjustScale(6) }}>
        {LABEL}
        <KVText b5 weight="700" color={green500}>
          {' *'}
        </KVText>
      </KVText>
      <RowView justifyContent="flex-start" gap={8}>
        {pin.map((digit, index) => (
          <KVTextInput
            // biome-ignore lint/suspicious/noArrayIndexKey: the fields never change places
            key={index}
            ref={refs[index]}
            accessibilityLabel={`${LABEL} ${index + 1}`}
            value={digit}
            onChangeText={(text) => onChange(replacePart(pin, index, text.replace(/\D/g, '')))}
            onFocus={onFocus}
            placeholder="*"
            maxLength={1}
            selectTextOnFocus
            keyboardType="numeric"
            secureTextEntry
            // So that the phone does not offer to save the digit as a password.
            textContentType="oneTimeCode"
            autoComplete="one-time-code"
            containerStyle={{ width: adjustScale(56) }}
            style={{ textAlign: 'center' }}
          />
        ))}
      </RowView>
    </View>
  );
}
