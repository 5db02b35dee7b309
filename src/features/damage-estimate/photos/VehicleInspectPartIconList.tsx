import { useRef, useState } from 'react';
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import { KVDivider } from '@/design-system/KVDivider';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { CapturedPart } from './capturedParts';

const ICON_SIZE = 56;
const FRAME_WIDTH = 4;
/** Width of an icon with the space on both sides of it, in design points. */
const COLUMN_WIDTH = 76;
const SPACE_BESIDE_ICON = (COLUMN_WIDTH - ICON_SIZE - 2 * FRAME_WIDTH) / 2;

type ButtonProps = { part: CapturedPart; selected: boolean; onPress: () => unknown };

function VehiclePartIconButton({ part, selected, onPress }: ButtonProps) {
  const { gray50, gray500, gray700, green500, adjustScale } = useResponsiveStyle();
  const { icon, name } = part.position;
  return (
    <KVPressable
      aria-selected={selected}
      onPress={onPress}
      style={{ width: adjustScale(COLUMN_WIDTH), alignItems: 'center', gap: adjustScale(4) }}
    >
      <View
        style={{
          padding: adjustScale(FRAME_WIDTH),
          borderRadius: adjustScale(ICON_SIZE),
          backgroundColor: selected ? gray700 : gray50,
        }}
      >
        <KVIcon icon={icon} size={ICON_SIZE} style={{ opacity: selected ? 1 : 0.6 }} />
      </View>
      <KVText b5 weight={selected ? '600' : '500'} color={selected ? green500 : gray500}>
        {name}
      </KVText>
    </KVPressable>
  );
}

type Props = {
  selectedPositions: readonly CapturedPart[];
  selected?: string;
  onIconPress: (id: string, index: number) => unknown;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A row of icons, one per part. The screen scrolls to the part's photos in `onIconPress`. */
export function VehicleInspectPartIconList({ selectedPositions, selected, onIconPress, containerStyle }: Props) {
  const scrollRef = useRef<ScrollView>(null);
  const [contentWidth, setContentWidth] = useState(0);
  const { white, adjustScale, basePadding, windowWidth } = useResponsiveStyle();
  return (
    <View style={[{ backgroundColor: white }, containerStyle]}>
      <ScrollView
        ref={scrollRef}
        horizontal
        scrollsToTop={false}
        showsHorizontalScrollIndicator={false}
        bounces={contentWidth > windowWidth}
        onContentSizeChange={setContentWidth}
        contentContainerStyle={{
          paddingHorizontal: basePadding - adjustScale(SPACE_BESIDE_ICON),
          paddingVertical: adjustScale(16),
        }}
      >
        {selectedPositions.map((part, index) => (
          <VehiclePartIconButton
            key={part.position.id}
            part={part}
            selected={part.position.id === selected}
            onPress={() => {
              scrollRef.current?.scrollTo({ x: index * adjustScale(COLUMN_WIDTH), animated: true });
              onIconPress(part.position.id, index);
            }}
          />
        ))}
      </ScrollView>
      <KVDivider size={12} />
    </View>
  );
}
