import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useLayoutEffect } from 'react';
import { View } from 'react-native';
import { closeAllScreens, type RouteName, type ScreenProps } from '@/core/navigation';
import { KVChipButton } from '@/design-system/KVChipButton';
import { KVIcon } from '@/design-system/KVIcon';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { KVNavigationToTopButton } from '@/design-system/KVNavigationToTopButton';
import { KVText } from '@/design-system/KVText';
import { NextButton } from '@/design-system/NextButton';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { back } from '@/platform/back';

/** Where the back key leads. */
export type BackKey = 'toTabs' | 'toScreenBelow' | 'nowhere';

type Props = {
  navigation: Pick<ScreenProps<RouteName>['navigation'], 'setOptions'>;
  isComplete: boolean;
  /** Shows the close button, which leads to the tabs. */
  hasClose?: boolean;
  backKey?: BackKey;
  title: string;
  description?: string;
  buttonText: string;
  onPress: () => unknown;
  /** Puts the button at the lower edge of the screen. */
  isButtonAtBottom?: boolean;
  /** Shown below the button. */
  children?: ReactNode;
};

/**
 * The result of a request. The close button leads to the tabs, and after a success the back key does so too. After a
 * failure the form stays open below, and only the button leads back to it, unless `backKey` says otherwise. A swipe on
 * iPhones always leads to the screen below, so it is barred where the back key does not.
 */
export function NewCarResult({
  navigation,
  isComplete,
  hasClose = true,
  backKey = isComplete ? 'toTabs' : 'nowhere',
  title,
  description,
  buttonText,
  isButtonAtBottom,
  onPress,
  children,
}: Props) {
  const { gray500, green500, white, adjustScale, basePadding } = useResponsiveStyle();
  useLayoutEffect(
    () =>
      navigation.setOptions({
        gestureEnabled: backKey === 'toScreenBelow',
        header: (props) => (
          <KVNavigationHeader
            {...props}
            hasGoBack={false}
            rightComponent={hasClose && <KVNavigationToTopButton onPress={closeAllScreens} />}
          />
        ),
      }),
    [navigation, hasClose, backKey],
  );
  useFocusEffect(
    useCallback(
      () =>
        back.on(() => {
          if (backKey === 'toTabs') closeAllScreens();
          return backKey !== 'toScreenBelow';
        }),
      [backKey],
    ),
  );
  return (
    <SubScreenView>
      <View
        style={{
          alignItems: 'center',
          gap: adjustScale(16),
          paddingTop: adjustScale(64),
          paddingHorizontal: basePadding,
        }}
      >
        <KVIcon icon={isComplete ? 'icon-checked-filled-80' : 'icon-close-filled-80'} size={80} />
        <View style={{ gap: adjustScale(8) }}>
          <KVText b1 weight="700" textAlign="center" accessibilityRole="header">
            {title}
          </KVText>
          {!!description && (
            <KVText b4 color={gray500} textAlign="center">
              {description}
            </KVText>
          )}
        </View>
        {!isButtonAtBottom && (
          <KVChipButton
            text={buttonText}
            b4
            weight="700"
            color={green500}
            textColor={white}
            onPress={onPress}
            containerStyle={{
              paddingHorizontal: adjustScale(16),
              paddingVertical: adjustScale(10),
              borderRadius: adjustScale(8),
            }}
          />
        )}
        {children}
      </View>
      {isButtonAtBottom && (
        <View style={{ flex: 1, justifyContent: 'flex-end' }}>
          <NextButton text={buttonText} onPress={onPress} />
        </View>
      )}
    </SubScreenView>
  );
}
