import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { KVIconButton } from '../KVIconButton';
import { KVText } from '../KVText';
import { RowView } from '../RowView';
import { useKVStyles } from '../scaling';
import { useResponsiveStyle } from '../useResponsiveStyle';
import { baseTheme } from './baseTheme';

type Edge = 'top' | 'left' | 'right' | 'bottom';
type PlacedProps = {
  description: string;
  /** Distance from the parent's edges, in design points; negative: beyond them. */
  position?: Partial<Record<Edge, number>>;
  zIndex?: number;
  containerStyle?: StyleProp<ViewStyle>;
  contentsStyle?: StyleProp<ViewStyle>;
};

function usePlacedStyle({ position = {}, zIndex = baseTheme.zIndex.tooltip }: PlacedProps): ViewStyle {
  const { adjustScale } = useKVStyles();
  const edges = Object.entries(position).filter(([, distance]) => distance !== undefined);
  return {
    position: 'absolute',
    zIndex,
    ...Object.fromEntries(edges.map(([edge, distance]) => [edge, adjustScale(distance)])),
  };
}

/** `Tooltip`: a small coloured badge with a tail. */
function Badge(props: PlacedProps) {
  const placedStyle = usePlacedStyle(props);
  const { info, white, adjustScale } = useResponsiveStyle();
  return (
    <View style={[placedStyle, props.containerStyle]}>
      <View
        style={[
          {
            borderRadius: adjustScale(20),
            paddingHorizontal: adjustScale(6),
            paddingVertical: adjustScale(1),
            backgroundColor: info,
          },
          props.contentsStyle,
        ]}
      >
        <KVText dt2 weight="600" color={white}>
          {props.description}
        </KVText>
      </View>
      <View style={{ position: 'absolute', left: adjustScale(10), bottom: adjustScale(-4) }}>
        <Svg width={adjustScale(9)} height={adjustScale(5)} viewBox="0 0 9 5">
          <Path d="M0 0H8L1.6 4.8C.9 5.3 0 4.8 0 4Z" fill={info} />
        </Svg>
      </View>
    </View>
  );
}

type PhraseProps = PlacedProps & {
  /** Design points from the box's left edge to the pointer. */
  arrowLeft?: number;
  /** The edge that has the pointer. */
  arrowPosition?: 'top' | 'bottom';
  /** Design points from that edge to the pointer, also at the bottom; negative: beyond the edge. */
  arrowTop?: number;
  closeButton?: { hasClose: boolean; onClose?: () => unknown };
};

/** `Tooltip.Phrase`: a dark box with one line and a pointer. The screen closes it. */
function Phrase(props: PhraseProps) {
  const { arrowLeft = 20, arrowPosition = 'top', arrowTop = -4.5, closeButton } = props;
  const placedStyle = usePlacedStyle(props);
  const { gray800, white, adjustScale } = useResponsiveStyle();
  return (
    <View
      style={[
        placedStyle,
        {
          borderRadius: adjustScale(4),
          paddingHorizontal: adjustScale(12),
          paddingVertical: adjustScale(11),
          backgroundColor: gray800,
        },
        props.containerStyle,
      ]}
    >
      <View
        style={{
          position: 'absolute',
          left: adjustScale(arrowLeft),
          [arrowPosition]: adjustScale(arrowTop),
          width: adjustScale(9),
          height: adjustScale(9),
          transform: [{ rotate: '45deg' }],
          backgroundColor: gray800,
        }}
      />
      <RowView gap={8} style={props.contentsStyle}>
        <KVText dt1 color={white}>
          {props.description}
        </KVText>
        {closeButton?.hasClose && (
          <KVIconButton icon="icon-close-white-24" size={16} label="닫기" onPress={closeButton.onClose} />
        )}
      </RowView>
    </View>
  );
}

export const Tooltip = Object.assign(Badge, { Phrase });
