import { KVTextInput, type KVTextInputProps } from '@/design-system/KVTextInput';
import { RowView } from '@/design-system/RowView';
import { ValidButton } from './ValidButton';

type Props = Pick<
  KVTextInputProps,
  | 'placeholder'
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
  /** The button waits for its promise. */
  onValidPress: () => unknown;
};

/** Digits, and the button that sends them. */
export function NewCarPhoneValidInput(props: Props) {
  const { isEditable = true, validButtonText, validButtonDisabled, onValidPress, ...input } = props;
  return (
    <RowView gap={6} alignItems="flex-end">
      <KVTextInput
        {...input}
        accessibilityLabel={input.placeholder}
        editable={isEditable}
        keyboardType="number-pad"
        inputMode="numeric"
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        containerStyle={{ flex: 1 }}
      />
      <ValidButton text={validButtonText} disabled={validButtonDisabled} onPress={onValidPress} />
    </RowView>
  );
}
