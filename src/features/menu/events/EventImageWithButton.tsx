import { View } from 'react-native';
import type { IconKey, ImageKey } from '@/design-system/assetRegistry';
import { KVIcon } from '@/design-system/KVIcon';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  image: ImageKey;
  /** The picture's height in the design, where the window is 375 wide. */
  height: number;
  button?: { title: string; icon?: IconKey; onPress: () => unknown };
};

/** A piece of a promotion, with a button near its lower edge. */
export function EventImageWithButton({ image, height, button }: Props) {
  const { windowWidth, basePadding, adjustScale, white, gray900 } = useResponsiveStyle();
  return (
    <View>
      <KVImage img={image} width={windowWidth} aspectRatio={375 / height} />
      {button && (
        <KVPressable
          onPress={button.onPress}
          style={{
            position: 'absolute',
            left: basePadding,
            right: basePadding,
            bottom: adjustScale(40),
            flexDirection: 'row',
            alignItems: 'center',
            justifyContent: 'center',
            gap: adjustScale(8),
            paddingVertical: adjustScale(16),
            borderRadius: adjustScale(12),
            backgroundColor: gray900,
          }}
        >
          <KVText b3 weight="700" color={white}>
            {button.title}
          </KVText>
          {button.icon && <KVIcon icon={button.icon} />}
        </KVPressable>
      )}
    </View>
  );
}
