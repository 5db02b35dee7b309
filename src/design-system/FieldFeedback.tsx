import type { StyleProp, ViewStyle } from 'react-native';
import type { IconKey } from './assetRegistry';
import { createFieldStyles } from './fieldStyles';
import { KVIcon } from './KVIcon';
import { KVText, type TextSize } from './KVText';
import type { ColorToken } from './palette';
import { RowView } from './RowView';
import { useKVTheme } from './theme';
import { useAnnouncement } from './useAnnouncement';
import { useResponsiveStyle } from './useResponsiveStyle';

export type InputFeedback = {
  /** "success", "info", "error" or, in `FeedbackMessage`, "blueInfo"; others get the default look. */
  type?: string;
  text: string;
};

type FeedbackLook = { color: ColorToken; icon?: IconKey };
export type FeedbackLooks = Record<string, FeedbackLook>;

const LOOKS: FeedbackLooks = {
  success: { color: 'secondary-blue500', icon: 'icon-check-round-checked-blue-16' },
  info: { color: 'gray500', icon: 'icon-info-filled-16' },
  error: { color: 'error', icon: 'icon-info-filled-red-16' },
};
const DEFAULT_LOOK: FeedbackLook = { color: 'gray900', icon: 'icon-info-filled-16' };

type FieldFeedbackProps = {
  feedback: InputFeedback;
  looks?: FeedbackLooks;
  /** The look of other types. */
  defaultLook?: FeedbackLook;
  size?: TextSize;
  containerStyle?: StyleProp<ViewStyle>;
};

/** The message under a field. Screen readers read it out when it appears; on iPhones they do so only for errors. */
export function FieldFeedback(props: FieldFeedbackProps) {
  const { feedback, looks = LOOKS, defaultLook = DEFAULT_LOOK, size = 'dt1', containerStyle } = props;
  const { styles } = useResponsiveStyle(createFieldStyles);
  const theme = useKVTheme();
  useAnnouncement(feedback.type === 'error' ? feedback.text : '');
  const { color, icon } = looks[feedback.type ?? ''] ?? defaultLook;
  return (
    <RowView justifyContent="flex-start" accessibilityLiveRegion="polite" collapsable={false} style={containerStyle}>
      {icon && <KVIcon icon={icon} size={16} containerStyle={styles.feedbackIcon} />}
      <KVText size={size} color={theme[color]} style={styles.feedbackText} containerStyle={{ flexShrink: 1 }}>
        {feedback.text}
      </KVText>
    </RowView>
  );
}
