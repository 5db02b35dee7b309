import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { IconKey } from '@/design-system/assetRegistry';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { touchThrough } from '@/design-system/touchThrough';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const createStyles = ({ adjustScale, fullBorderRadius }: StyleValues) => {
  const floatingButton = { borderRadius: fullBorderRadius, boxShadow: '0 1px 6px rgba(17, 24, 39, 0.18)' } as const;
  return {
    round: {
      ...floatingButton,
      width: adjustScale(40),
      height: adjustScale(40),
      alignItems: 'center',
      justifyContent: 'center',
    },
    row: {
      flexDirection: 'row',
      alignItems: 'flex-end',
      justifyContent: 'space-between',
      paddingHorizontal: adjustScale(20),
      paddingBottom: adjustScale(12),
    },
    left: { gap: adjustScale(12) },
    pill: {
      ...floatingButton,
      flexDirection: 'row',
      maxWidth: adjustScale(160),
      paddingHorizontal: adjustScale(16),
      paddingVertical: adjustScale(10),
    },
  } as const;
};

/** The row of buttons over the map, right above the list. */
export function FloatingButtons({ children }: { children: ReactNode }) {
  const { styles } = useResponsiveStyle(createStyles);
  return <View style={[styles.row, touchThrough]}>{children}</View>;
}

type RoundProps = { icon: IconKey; label: string; isSelected?: boolean; onPress: () => unknown };

function RoundButton({ icon, label, isSelected, onPress }: RoundProps) {
  const { styles, white } = useResponsiveStyle(createStyles);
  return (
    <KVPressable
      accessibilityLabel={label}
      aria-selected={isSelected}
      pressedOpacity={1}
      onPress={onPress}
      style={[styles.round, { backgroundColor: white }]}
    >
      <KVIcon icon={icon} />
    </KVPressable>
  );
}

type LeftProps = { isFavorites: boolean; onPressFavorites: () => unknown; onPressMyLocation: () => unknown };

export function LeftAddOns({ isFavorites, onPressFavorites, onPressMyLocation }: LeftProps) {
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <View style={[styles.left, touchThrough]}>
      <RoundButton
        icon={isFavorites ? 'icon-favorites-filled-24' : 'icon-favorites-24'}
        label="즐겨찾기만 보기"
        isSelected={isFavorites}
        onPress={onPressFavorites}
      />
      <RoundButton icon="icon-map-position-24" label="내 위치" onPress={onPressMyLocation} />
    </View>
  );
}

export const RightAddOns = ({ onPress }: { onPress: () => unknown }) => (
  <RoundButton icon="icon-service-list-24" label="목록 보기" onPress={onPress} />
);

/** "경기도 성남시 분당구 판교동" → "판교동", "서울 강남구 테헤란로 152" → "테헤란로 152": the button is small. */
const endOf = (address: string) => /\S+( \d\S*)?$/.exec(address.trim())?.[0] ?? address;

/** The button that searches again in the area that the map shows now. `address`: the name of that area. */
export function ReSearchButton({ address, onPressReSearch }: { address: string; onPressReSearch: () => unknown }) {
  const { styles, white, blue500 } = useResponsiveStyle(createStyles);
  return (
    <KVPressable
      accessibilityLabel={`${address}에서 재검색`}
      pressedOpacity={1}
      onPress={onPressReSearch}
      style={[styles.pill, { backgroundColor: white }]}
    >
      <KVText b5 color={blue500} numberOfLines={1} containerStyle={{ flexShrink: 1 }}>
        {endOf(address)}
      </KVText>
      <KVText b5>에서 재검색</KVText>
    </KVPressable>
  );
}
