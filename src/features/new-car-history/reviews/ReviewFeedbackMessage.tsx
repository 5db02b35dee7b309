import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';

type Props = { type: 'error' | 'info'; message: string; onPressInquiry: () => unknown };

/** The state of the operators' check of a review. */
export function ReviewFeedbackMessage({ type, message, onPressInquiry }: Props) {
  const theme = useKVTheme();
  const { adjustScale } = useKVStyles();
  const isError = type === 'error';
  return (
    <RowView
      gap={8}
      style={{
        padding: adjustScale(12),
        borderRadius: adjustScale(8),
        backgroundColor: theme[isError ? 'error-bg' : 'info-bg'],
      }}
    >
      <KVIcon icon={isError ? 'icon-info-filled-red-16' : 'icon-info-filled-blue-16'} size={16} />
      <KVText dt1 color={isError ? theme.error : theme.blue500} containerStyle={{ flex: 1 }}>
        {message}
      </KVText>
      {isError && (
        <KVPressable
          onPress={onPressInquiry}
          style={{
            paddingHorizontal: adjustScale(10),
            paddingVertical: adjustScale(6),
            borderRadius: adjustScale(4),
            backgroundColor: theme.error,
          }}
        >
          <KVText dt1 weight="700" color={theme.white}>
            문의
          </KVText>
        </KVPressable>
      )}
    </RowView>
  );
}
