import { type StyleProp, View, type ViewStyle } from 'react-native';
import { FeedbackMessage } from './FeedbackMessage';
import type { InputFeedback } from './FieldFeedback';
import { InputLabel } from './InputLabel';
import { KVText } from './KVText';
import { KVTextInput } from './KVTextInput';
import { type StyleValues, useResponsiveStyle } from './useResponsiveStyle';

type Props = {
  label?: string;
  placeholder?: string;
  maxTextLength: number;
  value: string;
  feedback?: InputFeedback;
  onChangeText: (text: string) => void;
  /** The owner keeps the focus: it gets `onFocus` and `onBlur`. */
  hasFocus: boolean;
  onFocus: () => void;
  onBlur: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  /** The box's style. */
  textInputContainerStyle?: StyleProp<ViewStyle>;
};

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    box: {
      minHeight: adjustScale(92),
      alignItems: 'flex-start',
      borderWidth: 1,
      // The text's length stands below the text.
      paddingBottom: adjustScale(38),
    },
    input: { minHeight: adjustScale(48), fontSize: adjustScale(16) },
    length: { position: 'absolute', right: adjustScale(16), bottom: adjustScale(12), pointerEvents: 'none' },
  }) as const;

/**
 * A field for a longer text that shows the text's length. It takes one character more than allowed, so that the owner
 * can show an error.
 */
export function NewCarMultilineInput(props: Props) {
  const { label, maxTextLength, value, feedback, hasFocus, containerStyle, textInputContainerStyle, ...input } = props;
  const { styles, error, gray50, gray500, green500, white } = useResponsiveStyle(createStyles);
  const focusedBorderColor = feedback?.type === 'error' ? error : green500;
  return (
    <View style={containerStyle}>
      {!!label && <InputLabel label={label} />}
      <View>
        <KVTextInput
          {...input}
          accessibilityLabel={label ?? input.placeholder}
          value={value}
          multiline
          // The field grows with its text. If it could scroll, iOS would scroll the text, not the page, when the
          // keyboard opens.
          scrollEnabled={false}
          maxLength={maxTextLength + 1}
          hasBorder={false}
          style={styles.input}
          textContainerStyle={[
            styles.box,
            { backgroundColor: hasFocus ? white : gray50, borderColor: hasFocus ? focusedBorderColor : gray50 },
            textInputContainerStyle,
          ]}
        />
        <KVText dt1 color={value.length > maxTextLength ? error : gray500} containerStyle={styles.length}>
          {`${value.length} / ${maxTextLength}`}
        </KVText>
      </View>
      {feedback && <FeedbackMessage feedback={feedback} />}
    </View>
  );
}
