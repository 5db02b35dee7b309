import type { ComponentRef, Ref } from 'react';
import { Keyboard, Platform, TextInput, type TextInputProps } from 'react-native';
import { system } from '@/platform/system';
import { inputTouchProps } from './fieldTouch';
import { FONT_WEIGHT } from './KVText';
import { useKVTheme } from './theme';

export type FieldInputRef = ComponentRef<typeof TextInput>;

/**
 * Focuses an input that the user has tapped beside its text. After Android's back key has closed the keyboard, the input
 * still has the focus: it must lose it first, or the keyboard would stay closed. No read-only input may be given: React
 * Native would believe that it has the focus.
 */
export function focusByTap(input?: FieldInputRef | null) {
  if (Platform.OS === 'android' && !Keyboard.isVisible()) input?.blur();
  input?.focus();
}

const baseStyle = {
  padding: 0,
  margin: 0,
  // Browsers give inputs a minimum width and a focus ring.
  minWidth: 0,
  outlineWidth: 0,
  outlineStyle: 'solid',
  includeFontPadding: false,
  // Cuts a placeholder that is too long, as phones do by themselves.
  textOverflow: 'ellipsis',
} as const;

/** Lets the field grow with its lines in browsers. On phones it does so by itself. */
const growingStyle: object = { fieldSizing: 'content' };

/** False in a browser that simulates an iPhone, where `system.os` is "ios". */
const isRealIphone = Platform.OS === 'ios';

/** The dots of which some keyboards make vowels, "ㅁ" and "ㆍ" and "ㅣ" becoming "머": no letters of their own. */
const VOWEL_DOTS = /[ㆍᆞᆢ]/g;
const lengthOf = (text: string) => text.replace(VOWEL_DOTS, '').length;

/**
 * In a full field iOS refuses each further letter, even one that belongs to a syllable: "ㅁ" could not become "마". Such a
 * field gets room for that letter and a dot, and drops what does not join a syllable.
 */
function roomForSyllable({ value = '', maxLength, onChangeText }: TextInputProps): TextInputProps | false {
  // iOS counts the dots too.
  if (!isRealIphone || !maxLength || value.length < maxLength || !/[ㄱ-ㅣ가-힣]/.test(value)) return false;
  const limit = Math.max(lengthOf(value), maxLength);
  return {
    maxLength: limit + 2,
    onChangeText: (text) => lengthOf(text) <= limit && onChangeText?.(text),
  };
}

/** Values of `inputMode` and `keyboardType`. */
const NUMBER_PADS = ['numeric', 'decimal', 'tel', 'number-pad', 'phone-pad', 'decimal-pad'];

function keyboardProps({ keyboardType = 'default', inputMode }: TextInputProps): TextInputProps | false {
  // Android has no name for the keyboard without Hangul, but opens it for mail addresses. "visible-password" would not be a
  // text for it, and "characters" of `autoCapitalize` would do nothing.
  if (Platform.OS === 'android') return keyboardType === 'ascii-capable' && { keyboardType: 'email-address' };
  // The number pads of iOS have no return key, and React Native adds a button above them. Without this text it would be
  // English, or have no name at all where iOS uses the view of an earlier field again.
  return isRealIphone && NUMBER_PADS.includes(inputMode ?? keyboardType) && { inputAccessoryViewButtonLabel: '완료' };
}

/** The text input inside all fields of the app, without a box of its own. */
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
      // Android lays this colour over the selected text as it is; iOS makes it see-through.
      selectionColor={system.os === 'android' ? `${gray700}40` : gray700}
      cursorColor={gray700}
      selectionHandleColor={gray700}
      placeholderTextColor={gray300}
      // A tap on a read-only input goes to the box around it.
      {...(rest.editable !== false && inputTouchProps)}
      {...rest}
      {...roomForSyllable(rest)}
      {...keyboardProps(rest)}
      style={[
        baseStyle,
        rest.multiline && growingStyle,
        { fontFamily: FONT_WEIGHT[500], color: gray900, textAlignVertical: rest.multiline ? 'top' : 'center' },
        style,
      ]}
    />
  );
}

/**
 * Typed text is heavier than the placeholder. iOS splits the first syllable when the font changes while it is typed:
 * there a focused input is heavy from the start.
 */
export const inputFont = (value: string | undefined, isFocused: boolean) =>
  FONT_WEIGHT[value || (isFocused && system.os === 'ios') ? 500 : 400];
