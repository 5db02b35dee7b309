import type { StyleProp, ViewStyle } from 'react-native';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';

const STYLE_OF_TYPE = {
  loading: { icon: 'icon-loading-blue-16', background: 'info-bg', color: 'blue500' },
  info: { icon: 'icon-info-filled-blue-16', background: 'info-bg', color: 'blue500' },
  error: { icon: 'icon-info-filled-red-16', background: 'error-bg', color: 'error' },
} as const;

type Props = {
  type: keyof typeof STYLE_OF_TYPE;
  /** Number of requests that are left; undefined when it could not be loaded. */
  count?: number;
  /** The name of the car's own insurer, which helps in place of the sponsored one. */
  otherInsurer?: string;
  containerStyle?: StyleProp<ViewStyle>;
};

const textOf = (type: Props['type'], count?: number) => {
  if (type === 'loading') return '신청 가능 횟수를 불러오고 있습니다.';
  if (count === undefined) return '신청 가능 횟수를 불러오지 못했어요.\n그래도 신청할 수 있어요.';
  return `고장출동 신청이 ${count}회 남았습니다.`;
};

/** Tells how many requests for roadside help the user has left. */
export function EmergencyAlertMessage({ type, count, otherInsurer, containerStyle }: Props) {
  const theme = useKVTheme();
  const { adjustScale } = useKVStyles();
  const { icon, background, color } = STYLE_OF_TYPE[otherInsurer ? 'info' : type];
  return (
    <RowView
      gap={8}
      justifyContent="flex-start"
      accessibilityLiveRegion="polite"
      collapsable={false}
      style={[
        { padding: adjustScale(12), borderRadius: adjustScale(8), backgroundColor: theme[background] },
        containerStyle,
      ]}
    >
      <KVIcon icon={icon} size={16} />
      <KVText b5 color={theme[color]} containerStyle={{ flex: 1 }}>
        {otherInsurer ? `고장출동은 ${otherInsurer}에 신청해 주세요.` : textOf(type, count)}
      </KVText>
    </RowView>
  );
}
