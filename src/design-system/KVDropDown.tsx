import { type StyleProp, View, type ViewStyle } from 'react-native';
import { createFieldStyles } from './fieldStyles';
import { InputLabel } from './InputLabel';
import { KVIcon } from './KVIcon';
import { KVPressable } from './KVPressable';
import { KVText } from './KVText';
import { type StyleValues, useResponsiveStyle } from './useResponsiveStyle';

type KVDropDownProps = {
  value?: string;
  placeholder?: string;
  label?: string;
  isRequired?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** The screen opens its list and passes the choice back as `value`. */
  onPress?: () => unknown;
};

const createStyles = ({ adjustScale }: StyleValues) => ({ value: { flex: 1, marginRight: adjustScale(24) } });

export function KVDropDown({ value, placeholder = '', label, isRequired, containerStyle, onPress }: KVDropDownProps) {
  const { styles, gray50, gray900, gray300 } = useResponsiveStyle(createStyles);
  const { styles: fieldStyles } = useResponsiveStyle(createFieldStyles);
  const displayText = value || placeholder;
  return (
    <View style={containerStyle}>
      {!!label && <InputLabel label={label} isRequired={isRequired} />}
      <KVPressable
        accessibilityLabel={[label, displayText].filter(Boolean).join(', ') || '선택'}
        onPress={onPress}
        style={[fieldStyles.box, { backgroundColor: gray50 }]}
      >
        <KVText
          b4
          numberOfLines={1}
          weight={value ? '500' : '400'}
          color={value ? gray900 : gray300}
          containerStyle={styles.value}
        >
          {displayText}
        </KVText>
        <KVIcon icon="icon-caret-down-24" />
      </KVPressable>
    </View>
  );
}
