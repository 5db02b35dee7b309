import type { StyleProp, ViewStyle } from 'react-native';
import { KVIcon } from './KVIcon';
import { KVPressable } from './KVPressable';
import { KVText, type KVTextProps } from './KVText';
import { RowView } from './RowView';

export type RadioId = string | number;
export type RadioEntry<Id extends RadioId = RadioId> = { id: Id; text: string };

type RadioButtonProps<Id extends RadioId> = Omit<KVTextProps, 'onPress' | 'containerStyle' | 'children'> & {
  button: RadioEntry<Id>;
  selected: boolean;
  onPress: (id: Id) => unknown;
  /** The style of the part that can be tapped. */
  containerStyle?: StyleProp<ViewStyle>;
  /** The style of the row in it. */
  itemContainerStyle?: StyleProp<ViewStyle>;
  iconSize?: number;
};

/** One of several choices. Other properties go to its label. */
export function RadioButton<Id extends RadioId>(props: RadioButtonProps<Id>) {
  const { button, selected, onPress, containerStyle, itemContainerStyle, iconSize = 24, ...label } = props;
  return (
    <KVPressable
      accessibilityRole="radio"
      aria-checked={selected}
      onPress={() => onPress(button.id)}
      style={containerStyle}
    >
      <RowView justifyContent="flex-start" gap={8} style={itemContainerStyle}>
        <KVIcon icon={selected ? 'icon-radio-button-active-24' : 'icon-radio-button-inactive-24'} size={iconSize} />
        <KVText {...label} containerStyle={{ flexShrink: 1 }}>
          {button.text}
        </KVText>
      </RowView>
    </KVPressable>
  );
}
