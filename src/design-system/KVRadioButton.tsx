import type { StyleProp, ViewStyle } from 'react-native';
import type { KVTextProps, TextSize } from './KVText';
import { RadioButton, type RadioEntry, type RadioId } from './RadioButton';
import { RowView } from './RowView';

export type KVRadioButtonProps<Id extends RadioId> = Omit<KVTextProps, 'onPress' | 'containerStyle' | 'children'> & {
  buttonList: readonly RadioEntry<Id>[];
  selectedId?: Id;
  direction?: 'row' | 'column';
  /** The gap between the entries, in design points. */
  gap?: number;
  textSize?: TextSize;
  containerStyle?: StyleProp<ViewStyle>;
  /** The style of the part of each entry that can be tapped. */
  itemContainerStyle?: StyleProp<ViewStyle>;
  onPress: (id: Id) => unknown;
};

/** A group of radio buttons; the owner keeps `selectedId`. Other properties go to the labels. */
export function KVRadioButton<Id extends RadioId>(props: KVRadioButtonProps<Id>) {
  const {
    buttonList,
    selectedId,
    direction = 'row',
    gap,
    textSize,
    containerStyle,
    itemContainerStyle,
    onPress,
    ...label
  } = props;
  return (
    <RowView
      accessibilityRole="radiogroup"
      alignItems={direction === 'column' ? 'flex-start' : 'center'}
      gap={gap}
      style={[{ flexDirection: direction }, containerStyle]}
    >
      {buttonList.map((button) => (
        <RadioButton
          key={button.id}
          size={textSize}
          {...label}
          button={button}
          selected={button.id === selectedId}
          onPress={onPress}
          containerStyle={itemContainerStyle}
        />
      ))}
    </RowView>
  );
}
