import { KVTextInput } from '@/design-system/KVTextInput';
import { MAX_NAME_LENGTH } from './colors';

type Props = {
  value: string;
  isError: boolean;
  autoFocus: boolean;
  onChangeText: (text: string) => void;
  onChangeFocus: (hasFocus: boolean) => void;
};

/** The field for the name of an interior colour. The user can type one letter too many, so that the error shows. */
export const InternalColorInput = ({ onChangeText, onChangeFocus, ...input }: Props) => (
  <KVTextInput
    {...input}
    accessibilityLabel="내장 색상명 입력"
    placeholder="내장 색상명 입력"
    returnKeyType="done"
    maxLength={MAX_NAME_LENGTH + 1}
    onChangeText={onChangeText}
    hasClearButton
    onClearPress={() => onChangeText('')}
    onFocus={() => onChangeFocus(true)}
    onBlur={() => onChangeFocus(false)}
  />
);
