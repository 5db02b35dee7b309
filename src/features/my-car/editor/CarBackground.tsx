import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';
import { BACKGROUND_GRADIENT_COLOR } from '@/core/constants/layout';
import { KVBlur } from '@/design-system/KVBlur';
import { KVImage } from '@/design-system/KVImage';
import { useKVStyles } from '@/design-system/scaling';

/** The background of the car's picture: the user's own photo, blurred, or a dark gradient. */
export function CarBackground({ ownPhoto }: { ownPhoto?: string }) {
  const { windowWidth, adjustScale } = useKVStyles();
  const place = { position: 'absolute', top: 0, left: 0, width: windowWidth, height: adjustScale(400) } as const;
  if (!ownPhoto) return <LinearGradient colors={BACKGROUND_GRADIENT_COLOR} style={place} />;
  return (
    <View aria-hidden collapsable={false} style={place}>
      <KVImage uri={ownPhoto} width={place.width} height={place.height} blurRadius={7} />
      <KVBlur blurAmount={7} height={place.height} />
    </View>
  );
}
