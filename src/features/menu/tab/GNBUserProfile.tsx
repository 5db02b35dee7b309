import { View } from 'react-native';
import { KVIcon } from '@/design-system/KVIcon';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  userName: string;
  userProfileImg: string;
  /** True also while the name is still loading. */
  isSignedIn: boolean;
  /** The profile could not be loaded. */
  hasFailed: boolean;
  onPress: () => unknown;
};

const createStyles = ({ adjustScale }: StyleValues) => {
  const edge = adjustScale(56);
  return {
    row: { flexDirection: 'row', alignItems: 'center', gap: adjustScale(12), paddingVertical: adjustScale(8) },
    picture: { width: edge, height: edge, borderRadius: edge / 2 },
    name: { flex: 1 },
  } as const;
};

/** The signed-in user's name and picture. A tap opens the profile, or the sign-in for signed-out users. */
export function GNBUserProfile({ userName, userProfileImg, isSignedIn, hasFailed, onPress }: Props) {
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  const placeholder = isSignedIn ? '회원님' : '로그인을 해주세요';
  return (
    <KVPressable onPress={onPress} style={styles.row}>
      <KVImage img="default-profile" uri={userProfileImg} style={styles.picture} />
      <View style={styles.name}>
        <KVText b2 weight="700" numberOfLines={1}>
          {userName ? `${userName}님` : placeholder}
        </KVText>
        {hasFailed && (
          <KVText b5 color={gray500}>
            프로필을 불러오지 못했어요
          </KVText>
        )}
      </View>
      <KVIcon icon="icon-arrow-right-big-24" />
    </KVPressable>
  );
}
