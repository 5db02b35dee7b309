import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { IconKey } from './assetRegistry';
import { KVIcon } from './KVIcon';
import { KVIconButton } from './KVIconButton';
import { KVText, type TextSize } from './KVText';
import type { ColorToken } from './palette';
import { useKVStyles } from './scaling';
import { useKVTheme } from './theme';

export type KVNavigationHeaderProps = {
  navigation: { goBack: () => void };
  /** The screen's options in the navigator. */
  options?: { title?: string };
  /** The back arrow. Pass false for the first screen of a stack, which would show it too. */
  hasGoBack?: boolean;
  /** Called in place of leaving the screen. */
  onGoBackPress?: () => void;
  iconColor?: ColorToken;
  /** The background colour, also below the status bar. */
  color?: string;
  rightComponent?: ReactNode;
  /** Design points between the right component and the edge. */
  rightPadding?: number;
  titleSize?: TextSize;
  /** The icon before the title. */
  titleIcon?: IconKey;
  /** Design points at both edges that the title leaves free. */
  titlePadding?: number;
  containerStyle?: StyleProp<ViewStyle>;
};

export function KVNavigationHeader(props: KVNavigationHeaderProps) {
  const {
    navigation,
    options,
    hasGoBack = true,
    onGoBackPress,
    iconColor = 'black',
    color,
    rightComponent,
    rightPadding = 20,
    containerStyle,
    titleSize = 'hs',
    titleIcon,
    titlePadding = rightComponent ? 80 : 56,
  } = props;
  const { top } = useSafeAreaInsets();
  const theme = useKVTheme();
  const { navigationHeaderHeight, basePadding, adjustScale } = useKVStyles();
  const atEdge = { position: 'absolute', top: 0, bottom: 0, flexDirection: 'row', alignItems: 'center' } as const;
  return (
    <View style={[{ paddingTop: top, backgroundColor: color ?? theme.white }, containerStyle]}>
      <View
        style={{
          height: navigationHeaderHeight,
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'center',
          // A long title ends before the buttons.
          paddingHorizontal: adjustScale(titlePadding),
        }}
      >
        {titleIcon && <KVIcon icon={titleIcon} containerStyle={{ marginRight: adjustScale(8) }} />}
        {/* An empty title would be the first thing that a screen reader comes to. */}
        {!!options?.title && (
          <KVText
            size={titleSize}
            weight="600"
            accessibilityRole="header"
            numberOfLines={1}
            containerStyle={{ flexShrink: 1 }}
          >
            {options.title}
          </KVText>
        )}
        {hasGoBack && (
          <View style={[atEdge, { left: basePadding }]}>
            <KVIconButton
              icon="icon-arrow-left-24"
              color={theme[iconColor]}
              label="뒤로 가기"
              onPress={onGoBackPress ?? navigation.goBack}
            />
          </View>
        )}
        <View style={[atEdge, { right: adjustScale(rightPadding) }]}>{rightComponent}</View>
      </View>
    </View>
  );
}
