import type { StyleProp, ViewStyle } from 'react-native';
import { type FeedbackLooks, FieldFeedback, type InputFeedback } from './FieldFeedback';

export const MESSAGE_LOOKS: FeedbackLooks = {
  success: { color: 'green500', icon: 'icon-checked-filled-16' },
  info: { color: 'gray500', icon: 'icon-info-filled-16' },
  error: { color: 'error', icon: 'icon-close-filled-16' },
  blueInfo: { color: 'blue500', icon: 'icon-info-filled-blue-16' },
};

type Props = { feedback: InputFeedback; containerStyle?: StyleProp<ViewStyle> };

/** A message with an icon, below fields and lists of the buying features. An unknown type has no icon. */
export const FeedbackMessage = (props: Props) => (
  <FieldFeedback {...props} looks={MESSAGE_LOOKS} defaultLook={{ color: 'gray900' }} />
);
