import { KVTextInput, type KVTextInputProps } from '@/design-system/KVTextInput';
import { RowView } from '@/design-system/RowView';
import { ValidButton } from './ValidButton';

type Props = Pick<
  KVTextInputProps,
  | 'ref'
  | 'placeholder'
  | 'autoComplete'
  | 'value'
  | 'isError'
  | 'maxLength'
  | 'time'
  | 'onChangeText'
  | 'hasClearButton'
  | 'onClearPress'
  | 'onFocus'
  | 'onBlur'
> & {
  isEditable?: boolean;
  validButtonText: string;
  validButtonDisabled: boolean;
  onValidPress: () => unknown;
};

/** A field for digits, and the button that sends them. */
export function NewCarPhoneValidInput({
  isEditable = true,
  validButtonText,
  validButtonDisabled,
  onValidPress,
  ...input
}: Props) {
  return (
    <RowView gap={6} alignItems="flex-end">
      <KVTextInput
        {...input}
        accessibilityLabel={input.placeholder}
        editable={isEditable}
        keyboardType="number-pad"
        inputMode="numeric"
        containerStyle={{ flex: 1 }}
      />
      <ValidButton
        // After a change of the digits the button is a new one: the old one may still wait for its reply.
        key={input.value}
        text={validButtonText}
        disabled={validButtonDisabled}
        onPress={onValidPress}
      />
    </RowView>
  );
}
