import type { ComponentRef, Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { system } from '@/platform/system';
import { inputTouch } from './fieldTouch';
import { FONT_WEIGHT } from './KVText';
import { useKVTheme } from './theme';

export type FieldInputRef = ComponentRef<typeof TextInput>;

const bare = {
  padding: 0,
  margin: 0,
  // A browser gives inputs a least width and a ring of their own.
  minWidth: 0,
  outlineWidth: 0,
  outlineStyle: 'solid',
  includeFontPadding: false,
  // A placeholder that is too long, in a browser; phones do so by themselves.
  textOverflow: 'ellipsis',
} as const;

/** A browser's field does not grow with its lines unless it is told to; phones do not know the word. */
const growing: object = { fieldSizing: 'content' };

/** The place to type in, without any box: every input of the app stands on it. */
export function FieldInput({ ref, style, ...rest }: TextInputProps & { ref?: Ref<FieldInputRef> }) {
  const { gray300, gray700, gray900 } = useKVTheme();
  return (
    <TextInput
      ref={ref}
      allowFontScaling={false}
      autoCapitalize="none"
      autoComplete="off"
      autoCorrect={false}
      spellCheck={false}
      selectionColor={gray700}
      placeholderTextColor={gray300}
      // There is nothing to type in a read-only one: a tap is for what surrounds it.
      {...(rest.editable !== false && inputTouch)}
      {...rest}
      style={[
        bare,
        rest.multiline && growing,
        { fontFamily: FONT_WEIGHT[500], color: gray900, textAlignVertical: rest.multiline ? 'top' : 'center' },
        style,
      ]}
    />
  );
}

/**
 * Typed text is heavier than the placeholder. iOS splits the first syllable when the font changes under it, so there a
 * focused input has the heavier one from the start.
 */
export const inputFont = (value: string | undefined, isFocused: boolean) =>
  FONT_WEIGHT[value || (isFocused && system.os === 'ios') ? 500 : 400];
