import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { touchThrough } from '@/design-system/touchThrough';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { MapHeaderButton } from './MapHeaderButton';

type Props = {
  /** The name of the place whose sheet fills the screen. */
  title?: string;
  /** The header is transparent, with the map behind it. */
  isOnMap?: boolean;
  /** Called by the back arrow. */
  onPress: () => unknown;
  children: ReactNode;
};

export function SearchNearbyServiceHeader({ title, isOnMap = false, onPress, children }: Props) {
  const { top } = useSafeAreaInsets();
  const { white, navigationHeaderHeight, basePadding, adjustScale } = useResponsiveStyle();
  return (
    <View
      style={[
        { position: 'absolute', top: 0, left: 0, right: 0, paddingTop: top },
        isOnMap ? touchThrough : { backgroundColor: white },
      ]}
    >
      <RowView
        gap={12}
        style={[
          { height: navigationHeaderHeight, paddingHorizontal: basePadding, paddingVertical: adjustScale(4) },
          isOnMap && touchThrough,
        ]}
      >
        <MapHeaderButton icon="icon-arrow-left-24" label="뒤로 가기" isOnMap={isOnMap} onPress={onPress} />
        {!!title && (
          <KVText hs weight="600" numberOfLines={1} containerStyle={{ flex: 1 }}>
            {title}
          </KVText>
        )}
        {children}
      </RowView>
    </View>
  );
}
