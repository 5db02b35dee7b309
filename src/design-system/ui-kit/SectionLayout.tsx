import type { Ref } from 'react';
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';
import { KVIconButton } from '../KVIconButton';
import { KVText } from '../KVText';
import type { ColorToken } from '../palette';
import { RowView } from '../RowView';
import { useKVStyles } from '../scaling';
import { useKVTheme } from '../theme';

type SectionLayoutProps = ViewProps & {
  /** The outer box, for measuring the section's place. */
  ref?: Ref<View>;
  title?: string;
  description?: string;
  /** Called by the button at the end of the title row; without it there is none. */
  onPressMore?: () => unknown;
  backgroundColor?: ColorToken;
  hasBasePadding?: boolean;
  /** Insets the title row, for sections without the base padding. */
  hasTitleHorizontalPadding?: boolean;
  titleContainerStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

export function SectionLayout(props: SectionLayoutProps) {
  const {
    title,
    description,
    onPressMore,
    backgroundColor,
    hasBasePadding = true,
    hasTitleHorizontalPadding = false,
    titleContainerStyle,
    containerStyle,
    style,
    children,
    ...rest
  } = props;
  const theme = useKVTheme();
  const { adjustScale, basePadding } = useKVStyles();
  const isInset = !hasBasePadding && hasTitleHorizontalPadding;
  // The arrow's picture has an empty edge of its own.
  const endPadding = onPressMore ? adjustScale(11) : basePadding;
  return (
    <View
      {...rest}
      style={[
        backgroundColor && { backgroundColor: theme[backgroundColor] },
        hasBasePadding && { paddingTop: adjustScale(8), paddingBottom: basePadding, paddingHorizontal: basePadding },
        style,
        containerStyle,
      ]}
    >
      {!!title && (
        <RowView style={isInset && { paddingLeft: basePadding, paddingRight: endPadding }}>
          <View style={[{ flexShrink: 1, paddingVertical: adjustScale(description ? 6 : 16) }, titleContainerStyle]}>
            <KVText b3 weight="600" accessibilityRole="header">
              {title}
            </KVText>
            {!!description && (
              <KVText b5 weight="500" color={theme.gray700}>
                {description}
              </KVText>
            )}
          </View>
          {onPressMore && <KVIconButton icon="icon-caret-right-20" label={`${title} 더보기`} onPress={onPressMore} />}
        </RowView>
      )}
      {children}
    </View>
  );
}
