import { useRef, useState } from 'react';
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import { KVDivider } from '@/design-system/KVDivider';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import type { CapturedPart } from './capturedParts';

const ICON = 56;
const FRAME = 4;
/** Distance from one icon to the next, in design points. */
const STEP = 76;

type ButtonProps = { part: CapturedPart; selected: boolean; onPress: () => unknown };

function VehiclePartIconButton({ part, selected, onPress }: ButtonProps) {
  const { gray50, gray500, gray700, green500 } = useKVTheme();
  const { adjustScale } = useKVStyles();
  const { icon, name } = part.position;
  return (
    <KVPressable
      aria-selected={selected}
      onPress={onPress}
      style={{ width: adjustScale(STEP), alignItems: 'center', gap: adjustScale(4) }}
    >
      <View
        style={{
          padding: adjustScale(FRAME),
          borderRadius: adjustScale(ICON),
          backgroundColor: selected ? gray700 : gray50,
        }}
      >
        <KVIcon icon={icon} size={ICON} style={{ opacity: selected ? 1 : 0.6 }} />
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

/** A row of icons that lead to each part's photos. */
export function VehicleInspectPartIconList({ selectedPositions, selected, onIconPress, containerStyle }: Props) {
  const scroll = useRef<ScrollView>(null);
  const [width, setWidth] = useState(0);
  const { white } = useKVTheme();
  const { adjustScale, basePadding, windowWidth } = useKVStyles();
  return (
    <View style={[{ backgroundColor: white }, containerStyle]}>
      <ScrollView
        ref={scroll}
        horizontal
        showsHorizontalScrollIndicator={false}
        bounces={width > windowWidth}
        onContentSizeChange={setWidth}
        contentContainerStyle={{ paddingHorizontal: basePadding - adjustScale(6), paddingVertical: adjustScale(16) }}
      >
        {selectedPositions.map((part, index) => (
          <VehiclePartIconButton
            key={part.position.id}
            part={part}
            selected={part.position.id === selected}
            onPress={() => {
              scroll.current?.scrollTo({ x: index * adjustScale(STEP), animated: true });
              onIconPress(part.position.id, index);
            }}
          />
        ))}
      </ScrollView>
      <KVDivider size={12} />
    </View>
  );
}
