import { KVIcon } from '../KVIcon';
import { KVText } from '../KVText';
import { RowView } from '../RowView';
import { useAnnouncement } from '../useAnnouncement';
import { baseTheme } from './baseTheme';

const { error, gray500, 'secondary-blue500': blue } = baseTheme.color;
const LOOKS = {
  error: { color: error, icon: 'info-filled' },
  success: { color: blue, icon: 'check-round-checked' },
  info: { color: gray500, icon: 'info-filled' },
} as const;

/** The line below a field that says whether its value is valid. */
export function InputValidation({ message, type }: { message: string; type: keyof typeof LOOKS }) {
  useAnnouncement(type === 'error' ? message : '');
  const { color, icon } = LOOKS[type];
  return (
    <RowView justifyContent="flex-start" gap={4} accessibilityLiveRegion="polite" collapsable={false}>
      <KVIcon icon={icon} size={16} color={color} />
      <KVText dt1 weight="500" color={color} containerStyle={{ flexShrink: 1 }}>
        {message}
      </KVText>
    </RowView>
  );
}
