import { ActivityIndicator, View } from 'react-native';
import type { SocialProviderName } from '@/api/rest/auth.types';
import type { IconKey } from '@/design-system/assetRegistry';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import type { ColorToken } from '@/design-system/palette';
import { useKVTheme } from '@/design-system/theme';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { system } from '@/platform/system';

type ButtonLook = { name: string; icon: IconKey; background: string; border: string; text: ColorToken };

const BUTTON_LOOKS: Record<SocialProviderName, (theme: Record<ColorToken, string>) => ButtonLook> = {
  kakao: () => ({
    name: '카카오',
    icon: 'icon-sns-kakao-32',
    background: '#FAE100',
    border: '#FAE100',
    text: 'gray900',
  }),
  google: ({ white, gray300 }) => ({
    name: 'Google',
    icon: 'icon-sns-google-32',
    background: white,
    border: gray300,
    text: 'gray900',
  }),
  apple: ({ gray900 }) => ({
    name: 'Apple',
    icon: 'icon-sns-apple-32',
    background: gray900,
    border: gray900,
    text: 'white',
  }),
};

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    panel: { gap: adjustScale(12) },
    button: {
      height: adjustScale(52),
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderRadius: adjustScale(8),
    },
    /** Outside the row, so that the labels are centred. */
    icon: { position: 'absolute', left: adjustScale(16) },
  }) as const;

type Props = {
  onPress: (provider: SocialProviderName) => unknown;
  /** The service whose sign-in is under way. Until it ends, no other can be started. */
  busyProvider?: SocialProviderName;
};

export function SNSLoginButtonPanel({ onPress, busyProvider }: Props) {
  const { styles } = useResponsiveStyle(createStyles);
  const theme = useKVTheme();
  const providers: SocialProviderName[] = ['kakao', 'google', ...(system.os === 'ios' ? (['apple'] as const) : [])];
  return (
    <View style={styles.panel}>
      {providers.map((provider) => {
        const { name, icon, background, border, text } = BUTTON_LOOKS[provider](theme);
        return (
          <KVPressable
            key={provider}
            accessibilityLabel={`${name}로 로그인`}
            disabled={busyProvider !== undefined}
            onPress={() => onPress(provider)}
            style={[
              styles.button,
              { backgroundColor: background, borderColor: border },
              busyProvider && busyProvider !== provider && { opacity: 0.4 },
            ]}
          >
            <KVIcon icon={icon} size={32} containerStyle={styles.icon} />
            {busyProvider === provider ? (
              <ActivityIndicator color={theme[text]} />
            ) : (
              <KVText b4 weight="600" color={theme[text]}>
                {`${name}로 로그인`}
              </KVText>
            )}
          </KVPressable>
        );
      })}
    </View>
  );
}
