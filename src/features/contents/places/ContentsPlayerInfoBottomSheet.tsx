import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ContentsPlaceInfo } from '@/api/rest/contents.types';
import { push } from '@/core/navigation';
import { DraggableSheet } from '@/design-system/DraggableSheet';
import { KVDivider } from '@/design-system/KVDivider';
import { KVPressable } from '@/design-system/KVPressable';
import { catchSecondTap } from '@/design-system/overlay/secondTap';
import { useKVStyles } from '@/design-system/scaling';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { back } from '@/platform/back';
import { InfoCard } from './InfoCard';

const createStyles = ({ adjustScale, basePadding, baseBoxShadow, gray300 }: StyleValues) =>
  ({
    box: { borderTopLeftRadius: basePadding, borderTopRightRadius: basePadding, ...baseBoxShadow },
    grip: { alignItems: 'center', paddingTop: adjustScale(10), paddingBottom: adjustScale(2) },
    handle: { width: adjustScale(32), height: adjustScale(4), borderRadius: 100, backgroundColor: gray300 },
    divider: { paddingHorizontal: basePadding },
  }) as const;

/** The height of the closed sheet, in points. The space for the phone's home bar counts twice, by design. */
export const useClosedHeight = () => {
  const { adjustScale, windowWidth, windowHeight } = useKVStyles();
  const { bottom } = useSafeAreaInsets();
  // In short windows, above a bar with three buttons, the second one would hide the play button.
  const isShort = windowHeight < 2 * windowWidth;
  return adjustScale(44) + (isShort ? bottom : 2 * bottom);
};

/** The sheet with the places of an episode. A tap or a drag opens and closes it, also a tap above the open sheet. */
export function ContentsPlayerInfoBottomSheet({ data }: { data: ContentsPlaceInfo[] }) {
  const { styles, windowHeight, white, gray100, navigationHeaderHeight, adjustScale } =
    useResponsiveStyle(createStyles);
  const { top, bottom } = useSafeAreaInsets();
  const [isOpen, setIsOpen] = useState(false);
  const closedHeight = useClosedHeight();
  const openHeight = windowHeight - top - navigationHeaderHeight;
  const toggle = () => setIsOpen(!isOpen);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the places come under the finger that has opened the sheet
  useLayoutEffect(() => catchSecondTap, [isOpen]);
  useFocusEffect(
    useCallback(
      () =>
        back.on(() => {
          setIsOpen(false);
          return isOpen;
        }),
      [isOpen],
    ),
  );

  const handle = (
    <View style={styles.grip}>
      <View style={styles.handle} />
    </View>
  );
  return (
    <>
      {isOpen && <KVPressable aria-hidden focusable={false} onPress={toggle} style={StyleSheet.absoluteFill} />}
      <DraggableSheet
        height={isOpen ? openHeight : closedHeight}
        minHeight={closedHeight}
        maxHeight={openHeight}
        onRelease={() => {
          toggle();
          return isOpen ? closedHeight : openHeight;
        }}
        dragHandle={
          isOpen && (
            <KVPressable accessibilityLabel="장소 정보 닫기" onPress={toggle}>
              {handle}
            </KVPressable>
          )
        }
        style={[styles.box, { backgroundColor: white }]}
      >
        {!isOpen && handle}
        {/* Phones know `aria-hidden` on a view, not on a list. */}
        <View collapsable={false} aria-hidden={!isOpen} style={{ flex: 1 }}>
          <FlatList
            // Another episode has a list of its own: the old one would stay where the user has scrolled it.
            key={data[0]?.info_id}
            data={data}
            keyExtractor={({ info_id }, index) => `${info_id} ${index}`}
            renderItem={({ item }) => (
              <InfoCard
                data={item}
                onPress={(_, idx) =>
                  push('ContentsRadioInfoSlide', { data: item.contents_info_images_list ?? [], idx })
                }
              />
            )}
            ItemSeparatorComponent={() => (
              <View style={styles.divider}>
                <KVDivider size={1} color={gray100} />
              </View>
            )}
            initialNumToRender={1}
            scrollEnabled={isOpen}
            contentContainerStyle={{ paddingBottom: bottom || adjustScale(34) }}
          />
        </View>
        {!isOpen && (
          <KVPressable accessibilityLabel="장소 정보 열기" onPress={toggle} style={StyleSheet.absoluteFill} />
        )}
      </DraggableSheet>
    </>
  );
}
