import type { IconKey } from './assetRegistry';
import { fieldSheet } from './fieldSheet';
import { KVIcon } from './KVIcon';
import { KVText, type TextSize } from './KVText';
import type { ColorToken } from './palette';
import { RowView } from './RowView';
import { useKVTheme } from './theme';
import { useResponsiveStyle } from './useResponsiveStyle';

export type InputFeedback = {
  /** "success", "info" or "error"; anything else gets the default look. */
  type?: string;
  text: string;
};

export type FeedbackLooks = Record<string, { color: ColorToken; icon: IconKey }>;

const LOOKS: FeedbackLooks = {
  success: { color: 'secondary-blue500', icon: 'icon-check-round-checked-blue-16' },
  info: { color: 'gray500', icon: 'icon-info-filled-16' },
  error: { color: 'error', icon: 'icon-info-filled-red-16' },
};
const DEFAULT_LOOK = { color: 'gray900', icon: 'icon-info-filled-16' } as const;

type FieldFeedbackProps = { feedback: InputFeedback; looks?: FeedbackLooks; size?: TextSize };

/** The message under a field; screen readers say it when it appears. */
export function FieldFeedback({ feedback: { type, text }, looks = LOOKS, size = 'dt1' }: FieldFeedbackProps) {
  const { styles } = useResponsiveStyle(fieldSheet);
  const theme = useKVTheme();
  const { color, icon } = looks[type ?? ''] ?? DEFAULT_LOOK;
  return (
    <RowView justifyContent="flex-start" accessibilityLiveRegion="polite">
      <KVIcon icon={icon} size={16} containerStyle={styles.feedbackIcon} />
      <KVText size={size} color={theme[color]} style={styles.feedbackText} containerStyle={{ flexShrink: 1 }}>
        {text}
      </KVText>
    </RowView>
  );
}
