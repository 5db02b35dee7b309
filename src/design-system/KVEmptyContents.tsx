import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';
import type { IconKey } from './assetRegistry';
import { KVIcon } from './KVIcon';
import { KVPressable } from './KVPressable';
import { KVText } from './KVText';
import { type StyleValues, useResponsiveStyle } from './useResponsiveStyle';

type KVEmptyContentsProps = ViewProps & {
  emptyIcon?: IconKey;
  emptyTitle?: string;
  emptyDescription?: string;
  buttonTitle?: string;
  onButtonPress?: () => unknown;
  textContainerStyle?: StyleProp<ViewStyle>;
  /** The texts are about a failure: they are darker than those of an empty list. */
  hasFailed?: boolean;
};

const createStyles = ({ adjustScale, gray50, green500 }: StyleValues) =>
  ({
    container: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: adjustScale(16),
      backgroundColor: gray50,
    },
    texts: { alignItems: 'center', gap: adjustScale(8) },
    button: {
      borderRadius: adjustScale(4),
      paddingHorizontal: adjustScale(12),
      paddingVertical: adjustScale(6),
      backgroundColor: green500,
    },
  }) as const;

/** What an empty list shows. */
export function KVEmptyContents(props: KVEmptyContentsProps) {
  const {
    emptyIcon = 'icon-empty-contents-80',
    emptyTitle,
    emptyDescription,
    buttonTitle,
    onButtonPress,
    style,
    textContainerStyle,
    hasFailed = false,
    ...rest
  } = props;
  const { styles, gray300, gray500, white } = useResponsiveStyle(createStyles);
  const color = hasFailed ? gray500 : gray300;
  return (
    <View {...rest} style={[styles.container, style]}>
      <KVIcon icon={emptyIcon} size={80} />
      <View style={[styles.texts, textContainerStyle]}>
        {!!emptyTitle && (
          <KVText b2 color={color} textAlign="center">
            {emptyTitle}
          </KVText>
        )}
        <KVText b4 weight="400" color={color} textAlign="center">
          {emptyDescription}
        </KVText>
      </View>
      {!!buttonTitle && onButtonPress && (
        <KVPressable onPress={onButtonPress} style={styles.button}>
          <KVText b5 weight="600" color={white}>
            {buttonTitle}
          </KVText>
        </KVPressable>
      )}
    </View>
  );
}
