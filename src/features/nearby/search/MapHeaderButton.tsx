import type { IconKey } from '@/design-system/assetRegistry';
import { KVIconButton } from '@/design-system/KVIconButton';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = { icon: IconKey; label: string; isOnMap: boolean; onPress: () => unknown };

/** A button of the header. Over the map it has a white circle behind it. */
export function MapHeaderButton({ isOnMap, ...button }: Props) {
  const { white, adjustScale, fullBorderRadius } = useResponsiveStyle();
  const edge = adjustScale(40);
  const circle = {
    width: edge,
    height: edge,
    borderRadius: fullBorderRadius,
    backgroundColor: white,
    boxShadow: '0 1px 6px rgba(17, 24, 39, 0.18)',
  };
  return <KVIconButton {...button} style={isOnMap && circle} />;
}
