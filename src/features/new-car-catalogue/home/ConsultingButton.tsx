import { View } from 'react-native';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = { imageType: 'buy' | 'rent'; title: string; tagList: readonly string[]; onPress: () => unknown };

const createStyles = ({ adjustScale, gray50 }: StyleValues) =>
  ({
    card: {
      flex: 1,
      height: adjustScale(160),
      borderRadius: adjustScale(12),
      overflow: 'hidden',
      backgroundColor: gray50,
    },
    // At most as wide as the card is on a phone: in wider cards the texts stand beside the picture.
    picture: { position: 'absolute', right: 0, bottom: 0, width: '100%', maxWidth: adjustScale(164) },
    texts: { padding: adjustScale(16), gap: adjustScale(4) },
  }) as const;

export function ConsultingButton({ imageType, title, tagList, onPress }: Props) {
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  return (
    <KVPressable onPress={onPress} style={styles.card}>
      <KVImage img={imageType} fullWidth aspectRatio={1} containerStyle={styles.picture} />
      <View style={styles.texts}>
        <KVText b3 weight="700">
          {title}
        </KVText>
        <View>
          {tagList.map((tag) => (
            <KVText key={tag} dt1 color={gray500}>
              {tag}
            </KVText>
          ))}
        </View>
      </View>
    </KVPressable>
  );
}
