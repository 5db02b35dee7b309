import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  type: 'SUCCESS' | 'FAIL';
  title: string;
  /** Why the payment has failed. */
  errorMessage?: string;
  descriptionComponent?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
};

/** The result of a payment, at the top of its page. */
export function PaymentCompleteHeader({ type, title, errorMessage, descriptionComponent, containerStyle }: Props) {
  const { adjustScale, error } = useResponsiveStyle();
  const hasFailed = type === 'FAIL';
  return (
    <View style={[{ alignItems: 'center', gap: adjustScale(12) }, containerStyle]}>
      <KVIcon icon={hasFailed ? 'alert-circle-filled-red-64' : 'checked-filled-green-64'} size={64} />
      <KVText b1 weight="700" textAlign="center">
        {title}
      </KVText>
      {hasFailed && !!errorMessage && (
        <KVText b4 color={error} textAlign="center">
          {errorMessage}
        </KVText>
      )}
      {descriptionComponent}
    </View>
  );
}
