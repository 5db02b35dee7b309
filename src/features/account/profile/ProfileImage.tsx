import { KVIcon } from '@/design-system/KVIcon';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const createStyles = ({ adjustScale }: StyleValues) => {
  const size = adjustScale(120);
  return {
    container: { alignSelf: 'center', width: size, height: size },
    picture: { width: size, height: size, borderRadius: size / 2 },
    badge: { position: 'absolute', right: 0, bottom: 0 },
  } as const;
};

type Props = { userProfileImg: string; onChangeProfileImage: () => unknown };

export function ProfileImage({ userProfileImg, onChangeProfileImage }: Props) {
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <KVPressable accessibilityLabel="프로필 사진 변경" onPress={onChangeProfileImage} style={styles.container}>
      <KVImage img="default-profile" uri={userProfileImg} style={styles.picture} />
      <KVIcon icon="icon-camera-40" size={40} containerStyle={styles.badge} />
    </KVPressable>
  );
}
