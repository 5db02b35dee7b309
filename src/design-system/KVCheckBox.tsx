import type { StyleProp, ViewStyle } from 'react-native';
import { KVIcon } from './KVIcon';
import { KVPressable } from './KVPressable';
import { KVText, type KVTextProps } from './KVText';
import { RowView } from './RowView';
import { useKVStyles } from './scaling';

export type KVCheckBoxProps = Omit<KVTextProps, 'children' | 'onPress'> & {
  checked?: boolean;
  onCheck?: () => unknown;
  text?: string;
  iconSize?: number;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A box with a text or, without one, an `accessibilityLabel`. Its owner keeps `checked`. */
export function KVCheckBox(props: KVCheckBoxProps) {
  const { checked = false, onCheck, text, iconSize = 24, containerStyle, accessibilityLabel, ...label } = props;
  const { adjustScale } = useKVStyles();
  return (
    <RowView justifyContent="flex-start" style={containerStyle}>
      <KVPressable
        accessibilityRole="checkbox"
        accessibilityLabel={accessibilityLabel ?? text}
        aria-checked={checked}
        onPress={onCheck}
        style={{ flexDirection: 'row', alignItems: 'center', flexShrink: 1 }}
      >
        <KVIcon icon={checked ? 'icon-check-box-checked-24' : 'icon-check-box-24'} size={iconSize} />
        {!!text && (
          <KVText {...label} containerStyle={{ flexShrink: 1, marginLeft: adjustScale(12) }}>
            {text}
          </KVText>
        )}
      </KVPressable>
    </RowView>
  );
}
