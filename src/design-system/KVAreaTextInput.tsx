import { Fragment, type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, type TextInputProps, type TextStyle, View, type ViewStyle } from 'react-native';
import { FieldBox } from './FieldBox';
import { FieldFeedback } from './FieldFeedback';
import { FieldInput, type FieldInputRef, focusByTap, inputFont } from './FieldInput';
import { createFieldStyles } from './fieldStyles';
import { KVText, type TextWeight } from './KVText';
import { TEXT_INPUT_HEIGHT } from './KVTextInput';
import { RowView } from './RowView';
import { type StyleValues, useResponsiveStyle } from './useResponsiveStyle';

/** Width of the text between two fields, in design points. */
const DIVIDER_WIDTH = 32;

/** Other properties go to the field's input. */
export type AreaInputField = Omit<TextInputProps, 'onChangeText' | 'onFocus' | 'onBlur' | 'style'> & {
  color?: string;
  /** The field takes only digits, and at most this many. `maxLength` would also count the commas in the value. */
  digits?: number;
  /** Text right after the input: a unit, or the masked rest of a number. */
  dummyText?: string;
  dummyTextAlign?: ViewStyle['justifyContent'];
  dummyTextColor?: string;
  dummyTextSize?: number;
  dummyTextWeight?: TextWeight;
  onTextChanged?: (text: string) => void;
  inputStyle?: StyleProp<TextStyle>;
};

export type KVAreaTextInputProps = {
  ref?: Ref<{ focus: () => void }>;
  inputList: AreaInputField[];
  /** The text between two fields. */
  divider?: string;
  dividerWidth?: number;
  /** A full field keeps the focus. */
  disableInputSkipToNext?: boolean;
  placeholderAlign?: TextStyle['textAlign'];
  label?: string;
  isRequired?: boolean;
  isError?: boolean;
  hasBorder?: boolean;
  /** By default the fields share the width equally; with false each is as wide as its own style says. */
  fullWidth?: boolean;
  /** The field that a tap on the box focuses. */
  defaultFocusIndex?: number;
  rightButton?: ReactNode;
  /** The `pointerEvents` of the whole component, as in `KVTextInput`. */
  inputPointerEventsNone?: ViewStyle['pointerEvents'];
  containerStyle?: StyleProp<ViewStyle>;
  /** The style of every input. */
  style?: StyleProp<TextStyle>;
  onFocus?: () => void;
  onBlur?: () => void;
};

const createStyles = ({ adjustScale }: StyleValues) => ({
  fields: { flex: 1 },
  share: { flex: 1 },
  // At most 16 points, and less on narrow phones: four groups of digits have to fit.
  input: { height: adjustScale(TEXT_INPUT_HEIGHT), fontSize: Math.min(16, adjustScale(16)) },
  divider: { lineHeight: adjustScale(TEXT_INPUT_HEIGHT) },
  dummy: { lineHeight: adjustScale(22) },
});

/** Several short fields in one box. */
export function KVAreaTextInput(props: KVAreaTextInputProps) {
  const {
    ref,
    inputList,
    divider,
    dividerWidth = DIVIDER_WIDTH,
    disableInputSkipToNext,
    placeholderAlign,
    label,
    isRequired,
    isError,
    hasBorder = true,
    fullWidth = true,
    defaultFocusIndex = 0,
    rightButton,
    inputPointerEventsNone,
    containerStyle,
    style,
    onFocus,
    onBlur,
  } = props;
  const [isFocused, setIsFocused] = useState(false);
  const inputs = useRef<(FieldInputRef | null)[]>([]);
  const focus = (index: number) => inputs.current[index]?.focus();
  const focusMain = () => {
    const mainIndex = defaultFocusIndex < inputList.length ? defaultFocusIndex : 0;
    if (inputList[mainIndex]?.editable !== false) focusByTap(inputs.current[mainIndex]);
  };
  useImperativeHandle(ref, () => ({ focus: () => inputs.current[0]?.focus() }), []);
  const { styles, green500, white, gray50, error, gray700, gray100, gray300, gray900, adjustScale } =
    useResponsiveStyle(createStyles);
  const { styles: fieldStyles } = useResponsiveStyle(createFieldStyles);

  const handleChange = (
    index: number,
    { keyboardType, digits, maxLength, onTextChanged }: AreaInputField,
    input: string,
  ) => {
    const text = digits || keyboardType === 'numeric' ? input.replace(/[^0-9]/g, '').slice(0, digits) : input;
    // A Korean syllable at the end may still grow, and losing the focus would split it.
    const isFull = text.length === (digits ?? maxLength) && !/[ㄱ-ㅣ가-힣]$/.test(text);
    if (isFull && !disableInputSkipToNext) focus(index + 1);
    onTextChanged?.(text);
  };

  return (
    <View style={[{ pointerEvents: inputPointerEventsNone }, containerStyle]}>
      <RowView justifyContent="flex-start" style={fieldStyles.label}>
        {!!label && (
          <KVText b5 weight="600">
            {label}
          </KVText>
        )}
        {isRequired && (
          <KVText b5 weight="700" color={green500}>
            {' *'}
          </KVText>
        )}
      </RowView>
      <FieldBox
        onPress={focusMain}
        style={[
          fieldStyles.box,
          fieldStyles.typingBox,
          { backgroundColor: isFocused || !hasBorder ? white : gray50 },
          hasBorder && {
            borderWidth: 1,
            borderColor: isError ? error : isFocused ? gray700 : gray100,
          },
        ]}
      >
        <RowView justifyContent={fullWidth ? 'space-between' : 'flex-start'} style={styles.fields}>
          {inputList.map((entry, index) => {
            const {
              color,
              dummyText,
              dummyTextAlign,
              dummyTextColor,
              dummyTextSize = 22,
              dummyTextWeight,
              digits: _,
              onTextChanged,
              inputStyle,
              textAlign,
              ...inputProps
            } = entry;
            const { value } = inputProps;
            return (
              // biome-ignore lint/suspicious/noArrayIndexKey: the fields never change their order
              <Fragment key={index}>
                {index > 0 && (
                  <View style={{ width: adjustScale(dividerWidth) }}>
                    <KVText weight="400" color={gray300} textAlign="center" style={styles.divider}>
                      {divider}
                    </KVText>
                  </View>
                )}
                <RowView justifyContent={dummyTextAlign ?? 'flex-start'} style={fullWidth && styles.share}>
                  <FieldInput
                    ref={(input) => {
                      inputs.current[index] = input;
                    }}
                    accessibilityLabel={label && inputList.length > 1 ? `${label} ${index + 1}` : label}
                    // On phones a tap on a read-only input does not reach the box around it.
                    onPress={inputProps.editable === false ? focusMain : undefined}
                    {...inputProps}
                    onChangeText={(text) => handleChange(index, entry, text)}
                    onFocus={() => {
                      onFocus?.();
                      setIsFocused(true);
                    }}
                    onBlur={() => {
                      onBlur?.();
                      setIsFocused(false);
                    }}
                    style={[
                      styles.input,
                      fullWidth && styles.share,
                      { fontFamily: inputFont(value, isFocused), color: color ?? gray900 },
                      { textAlign: textAlign ?? (value ? 'left' : placeholderAlign) },
                      style,
                      inputStyle,
                    ]}
                  />
                  {!!dummyText && (
                    <KVText
                      weight={dummyTextWeight}
                      color={dummyTextColor ?? gray300}
                      style={[styles.dummy, { fontSize: adjustScale(dummyTextSize) }]}
                    >
                      {dummyText}
                    </KVText>
                  )}
                </RowView>
              </Fragment>
            );
          })}
        </RowView>
        {rightButton}
      </FieldBox>
    </View>
  );
}

/** The message under the box. */
KVAreaTextInput.Feedback = FieldFeedback;
