import { type Ref, useImperativeHandle, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { FieldBox } from '@/design-system/FieldBox';
import { FieldInput, type FieldInputRef, focusByTap } from '@/design-system/FieldInput';
import { KVIcon } from '@/design-system/KVIcon';
import { FONT_WEIGHT, KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { isPlateNumber, TYPED_PLATE_LENGTH, typedPlateNumber } from './plateNumber';

type Props = {
  ref?: Ref<{ focus: () => void }>;
  plateNumber: string;
  onChangeText: (text: string) => void;
  /** An empty text is valid: a button that needs a plate checks for a text too. */
  onValidChanged: (isValid: boolean) => void;
  onFocus?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
};

const createStyles = ({ adjustScale, baseBoxShadow }: StyleValues) =>
  ({
    plate: {
      flexDirection: 'row',
      alignItems: 'center',
      alignSelf: 'flex-start',
      gap: adjustScale(12),
      paddingHorizontal: adjustScale(12),
      paddingVertical: adjustScale(12),
      borderWidth: adjustScale(2),
      borderRadius: adjustScale(8),
      ...baseBoxShadow,
    },
    input: {
      // The longest plate with its caret; a browser's input does not grow with its text.
      width: adjustScale(170),
      height: adjustScale(38),
      fontSize: adjustScale(28),
      fontFamily: FONT_WEIGHT[600],
      textAlign: 'center',
    },
    error: { marginTop: adjustScale(8) },
  }) as const;

const isValid = (text: string) => text === '' || isPlateNumber(text);

/** A text field that looks like a number plate. */
export function CommonPlateTextInput(props: Props) {
  const { ref, plateNumber, onChangeText, onValidChanged, onFocus, containerStyle } = props;
  const { styles, white, black, error, gray200 } = useResponsiveStyle(createStyles);
  const input = useRef<FieldInputRef>(null);
  useImperativeHandle(ref, () => ({ focus: () => input.current?.focus() }));
  return (
    <View style={containerStyle}>
      <FieldBox
        onPress={() => focusByTap(input.current)}
        style={[styles.plate, { backgroundColor: white, borderColor: black }]}
      >
        <KVIcon icon="icon-dot-12" size={12} />
        <FieldInput
          ref={input}
          accessibilityLabel="차량번호"
          value={plateNumber}
          maxLength={TYPED_PLATE_LENGTH}
          placeholder="123가1234"
          placeholderTextColor={gray200}
          onFocus={onFocus}
          onChangeText={(text) => {
            const plate = typedPlateNumber(text);
            onValidChanged(isValid(plate));
            onChangeText(plate);
          }}
          style={styles.input}
        />
        <KVIcon icon="icon-dot-12" size={12} />
      </FieldBox>
      {!isValid(plateNumber) && (
        <RowView
          justifyContent="flex-start"
          gap={4}
          accessibilityLiveRegion="polite"
          collapsable={false}
          style={styles.error}
        >
          <KVIcon icon="icon-close-filled-16" size={16} />
          <KVText b5 color={error}>
            차량번호를 다시 확인해주세요
          </KVText>
        </RowView>
      )}
    </View>
  );
}
