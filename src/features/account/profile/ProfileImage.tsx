import { KVIcon } from '@/design-system/KVIcon';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { KVStyles } from '@/design-system/scaling';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const createStyles = () => {
  const edge = KVStyles().adjustScale(120);
  return {
    ground: { alignSelf: 'center', width: edge, height: edge },
    picture: { width: edge, height: edge, borderRadius: edge / 2 },
    badge: { position: 'absolute', right: 0, bottom: 0 },
  } as const;
};

type Props = { userProfileImg: string; onChangeProfileImage: () => unknown };

export function ProfileImage({ userProfileImg, onChangeProfileImage }: Props) {
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <KVPressable accessibilityLabel="프로필 사진 변경" onPress={onChangeProfileImage} style={styles.ground}>
      <KVImage img="default-profile" uri={userProfileImg} style={styles.picture} />
      <KVIcon icon="icon-camera-40" size={40} containerStyle={styles.badge} />
    </KVPressable>
  );
}
