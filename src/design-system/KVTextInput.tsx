import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, type TextInputProps, type TextStyle, View, type ViewStyle } from 'react-native';
import { FieldBox } from './FieldBox';
import { FieldFeedback, type InputFeedback } from './FieldFeedback';
import { FieldInput, type FieldInputRef, focusByTap, inputFont } from './FieldInput';
import { createFieldStyles } from './fieldStyles';
import { InputLabel } from './InputLabel';
import { KVIcon } from './KVIcon';
import { KVIconButton } from './KVIconButton';
import { KVText } from './KVText';
import { type StyleValues, useResponsiveStyle } from './useResponsiveStyle';

/** Height of the line to type in, in design points: for icons beside it. */
export const TEXT_INPUT_HEIGHT = 24;

export type KVTextInputRef = { focus: () => void; blur: () => void };

/** Other properties go to the input. */
export type KVTextInputProps = Omit<TextInputProps, 'onFocus' | 'onBlur' | 'onPress' | 'style'> & {
  ref?: Ref<KVTextInputRef>;
  label?: string;
  isOptional?: boolean;
  isRequired?: boolean;
  /** The unit after the value: "km", "원". */
  unit?: string;
  /** The time that remains for a verification: "02:59". */
  time?: string;
  feedback?: InputFeedback;
  isError?: boolean;
  isSearch?: boolean;
  /** A button while the user types; the screen empties the value. */
  hasClearButton?: boolean;
  onClearPress?: () => void;
  /** A button while the user types; the screen opens its list. */
  hasList?: boolean;
  onDropDownPress?: () => void;
  hasBorder?: boolean;
  /** White with a border at rest: for fields on a gray background. */
  isDefaultReverseStyle?: boolean;
  /**
   * React Native's `pointerEvents` for the whole field. With "none" the field only shows its value, and each tap goes to
   * the touchable around it.
   */
  inputPointerEventsNone?: ViewStyle['pointerEvents'];
  containerStyle?: StyleProp<ViewStyle>;
  /** The box's style. */
  textContainerStyle?: StyleProp<ViewStyle>;
  /** The input's style. */
  style?: StyleProp<TextStyle>;
  onFocus?: () => void;
  onBlur?: () => void;
  /** Called by a tap beside the input, which focuses it too, and by any tap on a read-only field. */
  onPress?: () => void;
};

const createStyles = ({ adjustScale }: StyleValues) => ({
  input: { flex: 1, fontSize: adjustScale(16) },
  singleLine: { height: adjustScale(TEXT_INPUT_HEIGHT) },
  /** As high as its text, or as the screen's `style` says. */
  multiline: { lineHeight: adjustScale(TEXT_INPUT_HEIGHT) },
  search: { marginRight: adjustScale(8) },
  unit: { marginLeft: adjustScale(8) },
  /** No higher than the input: boxes with and without a unit stand side by side. */
  unitText: { lineHeight: adjustScale(TEXT_INPUT_HEIGHT) },
  time: { marginLeft: adjustScale(4) },
  button: { marginLeft: adjustScale(24) },
});

export function KVTextInput(props: KVTextInputProps) {
  const {
    ref,
    value,
    label,
    isOptional,
    isRequired,
    unit,
    time,
    feedback,
    isError,
    isSearch,
    hasClearButton,
    onClearPress,
    hasList,
    onDropDownPress,
    hasBorder = true,
    isDefaultReverseStyle,
    inputPointerEventsNone,
    containerStyle,
    textContainerStyle,
    style,
    onFocus,
    onBlur,
    onPress,
    ...inputProps
  } = props;
  const [hasFocus, setHasFocus] = useState(false);
  const input = useRef<FieldInputRef>(null);
  useImperativeHandle(ref, () => ({ focus: () => input.current?.focus(), blur: () => input.current?.blur() }), []);
  const { styles, gray100, white, gray50, gray200, error, gray700, gray500, gray900 } =
    useResponsiveStyle(createStyles);
  const { styles: fieldStyles } = useResponsiveStyle(createFieldStyles);

  const isReadOnly = inputProps.editable === false;
  const isFocused = hasFocus && !isReadOnly;
  const isWhite = isError || isFocused || !hasBorder || isDefaultReverseStyle;
  const fill = isReadOnly ? gray100 : isWhite ? white : gray50;
  const restColor = isDefaultReverseStyle ? gray200 : gray100;
  const borderColor = isError ? error : isFocused ? gray700 : restColor;
  const isTyping = isFocused && !!value;

  return (
    <View style={[{ pointerEvents: inputPointerEventsNone }, containerStyle]}>
      {!!label && <InputLabel label={label} isRequired={isRequired} isOptional={isOptional} />}
      <FieldBox
        onPress={() => {
          onPress?.();
          if (!isReadOnly) focusByTap(input.current);
        }}
        style={[
          fieldStyles.box,
          fieldStyles.typingBox,
          { backgroundColor: fill },
          hasBorder && { borderWidth: 1, borderColor },
          textContainerStyle,
        ]}
      >
        {isSearch && <KVIcon icon="icon-search-24" containerStyle={styles.search} />}
        <FieldInput
          ref={input}
          accessibilityLabel={label}
          value={value}
          {...inputProps}
          // On phones a tap on the input does not reach the box around it.
          onPress={isReadOnly ? () => onPress?.() : undefined}
          onFocus={() => {
            onFocus?.();
            setHasFocus(true);
          }}
          onBlur={() => {
            onBlur?.();
            setHasFocus(false);
          }}
          style={[
            styles.input,
            inputProps.multiline ? styles.multiline : styles.singleLine,
            { fontFamily: inputFont(value, isFocused), color: isReadOnly ? gray500 : gray900 },
            style,
          ]}
        />
        {!!unit && (
          <KVText weight="400" color={gray500} style={styles.unitText} containerStyle={styles.unit}>
            {unit}
          </KVText>
        )}
        {!!time && (
          <KVText b4 color={error} containerStyle={styles.time}>
            {time}
          </KVText>
        )}
        {isTyping && hasClearButton && (
          <View style={styles.button}>
            <KVIconButton icon="icon-remove-gray-24" label="지우기" onPress={onClearPress} />
          </View>
        )}
        {isTyping && hasList && (
          <View style={styles.button}>
            <KVIconButton icon="icon-caret-down-24" label="목록 열기" onPress={onDropDownPress} />
          </View>
        )}
      </FieldBox>
      {feedback && <FieldFeedback feedback={feedback} />}
    </View>
  );
}
