import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { IconKey } from './assetRegistry';
import { MESSAGE_LOOKS } from './FeedbackMessage';
import { FieldFeedback, type InputFeedback } from './FieldFeedback';
import { createFieldStyles } from './fieldStyles';
import { KVIcon } from './KVIcon';
import { KVText } from './KVText';
import { type StyleValues, useResponsiveStyle } from './useResponsiveStyle';

type KVTextInputDisabledStaticProps = {
  text: string;
  leftIcon?: IconKey;
  label?: string;
  feedback?: InputFeedback;
  containerStyle?: StyleProp<ViewStyle>;
};

const createStyles = ({ adjustScale }: StyleValues) => ({
  icon: { marginRight: adjustScale(8) },
  text: { flexShrink: 1 },
});

/** Looks like a field, but only shows a value. */
export function KVTextInputDisabledStatic(props: KVTextInputDisabledStaticProps) {
  const { text, leftIcon, label, feedback, containerStyle } = props;
  const { styles, gray50 } = useResponsiveStyle(createStyles);
  const { styles: fieldStyles } = useResponsiveStyle(createFieldStyles);
  return (
    <View style={containerStyle}>
      {!!label && (
        <KVText b5 weight="600" style={fieldStyles.label}>
          {label}
        </KVText>
      )}
      <View style={[fieldStyles.box, { backgroundColor: gray50 }]}>
        {leftIcon && <KVIcon icon={leftIcon} containerStyle={styles.icon} />}
        <KVText containerStyle={styles.text}>{text}</KVText>
      </View>
      {feedback && <FieldFeedback feedback={feedback} looks={MESSAGE_LOOKS} size="b5" />}
    </View>
  );
}
