import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KVPressable } from './KVPressable';
import { KVText } from './KVText';
import { KVToggle } from './KVToggle';
import { useKVTheme } from './theme';

type KVSwitchButtonProps = {
  title: string;
  desc?: string;
  onOff: boolean;
  onToggle: () => unknown;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A settings row with a switch; a tap anywhere on it switches. */
export function KVSwitchButton({ title, desc, onOff, onToggle, containerStyle }: KVSwitchButtonProps) {
  const { white, gray700 } = useKVTheme();
  return (
    <KVPressable
      accessibilityRole="switch"
      accessibilityLabel={[title, desc].filter(Boolean).join(', ')}
      aria-checked={onOff}
      pressedOpacity={1}
      onPress={onToggle}
      style={[
        { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', backgroundColor: white },
        containerStyle,
      ]}
    >
      <View style={{ flexShrink: 1 }}>
        <KVText weight="600">{title}</KVText>
        {!!desc && (
          <KVText b5 color={gray700}>
            {desc}
          </KVText>
        )}
      </View>
      {/* The row is the switch, also for screen readers: two switches would send twice. */}
      <View aria-hidden pointerEvents="none">
        <KVToggle onOff={onOff} onToggle={onToggle} tabIndex={-1} />
      </View>
    </KVPressable>
  );
}
