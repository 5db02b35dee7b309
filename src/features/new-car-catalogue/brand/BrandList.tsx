import { View } from 'react-native';
import type { CarBrand } from '@/api/queries/cars.types';
import { AfterPaint } from '@/design-system/AfterPaint';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { Tooltip } from '@/design-system/ui-kit';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { SPECIAL_BRAND_ID } from '../specialModel';

type Props = { itemList: CarBrand[]; onPressItem: (brandId: number) => unknown };

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    row: { flexDirection: 'row', gap: adjustScale(20) },
    tile: { width: adjustScale(64), alignItems: 'center', gap: adjustScale(8) },
    logoBackground: {
      width: adjustScale(64),
      height: adjustScale(64),
      borderRadius: adjustScale(32),
      alignItems: 'center',
      justifyContent: 'center',
    },
    logo: adjustScale(33),
    // Browsers would draw a long name over its neighbours.
    name: { maxWidth: '100%' },
  }) as const;

/** As many tiles of a row show on a phone before the user scrolls. */
const TILES_IN_SIGHT = 5;

/** One row of brand tiles. */
export function BrandList({ itemList, onPressItem }: Props) {
  const { styles, gray700 } = useResponsiveStyle(createStyles);
  const tiles = itemList.map(({ id, name, whiteLogoPath, logoBackgroundColor }) => (
    <KVPressable key={id} onPress={() => onPressItem(id)} style={styles.tile}>
      <View style={[styles.logoBackground, { backgroundColor: logoBackgroundColor || gray700 }]}>
        <KVImage uri={whiteLogoPath} width={styles.logo} height={styles.logo} resizeMode="contain" />
      </View>
      <KVText dt1 weight="600" textAlign="center" numberOfLines={1} containerStyle={styles.name}>
        {name}
      </KVText>
      {id === SPECIAL_BRAND_ID.INEOS && <Tooltip description="구매혜택" position={{ top: -12, right: -12 }} />}
    </KVPressable>
  ));
  return (
    <View style={styles.row}>
      {tiles.slice(0, TILES_IN_SIGHT)}
      <AfterPaint>{tiles.slice(TILES_IN_SIGHT)}</AfterPaint>
    </View>
  );
}
