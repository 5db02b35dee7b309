import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { type BottomSheetHandle, KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { KVTextInput, type KVTextInputRef } from '@/design-system/KVTextInput';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type EditorProps = {
  textValue: string;
  onChangeText: (text: string) => void;
  onSave: () => void;
  placeholder: string;
  maxTextLength: number;
};

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    editor: { padding: basePadding, gap: adjustScale(12) },
    input: { height: adjustScale(136), textAlignVertical: 'top' },
    save: { borderRadius: adjustScale(4), paddingHorizontal: adjustScale(12), paddingVertical: adjustScale(6) },
  }) as const;

/** The field for an opinion. It takes one character too many, so that the user sees the limit. */
function TextInputBoxItem({ textValue, onChangeText, onSave, placeholder, maxTextLength }: EditorProps) {
  const { styles, error, white, gray500, green200, green500 } = useResponsiveStyle(createStyles);
  const input = useRef<KVTextInputRef>(null);
  const isTooLong = textValue.length > maxTextLength;
  useEffect(() => input.current?.focus(), []);
  return (
    <View style={styles.editor}>
      <KVTextInput
        ref={input}
        accessibilityLabel="의견"
        multiline
        maxLength={maxTextLength + 1}
        value={textValue}
        placeholder={placeholder}
        isError={isTooLong}
        onChangeText={onChangeText}
        style={styles.input}
      />
      <RowView>
        <KVText b5 color={isTooLong ? error : gray500}>{`${textValue.length} / ${maxTextLength}`}</KVText>
        <KVPressable onPress={onSave} style={[styles.save, { backgroundColor: isTooLong ? green200 : green500 }]}>
          <KVText b5 weight="600" color={white}>
            저장
          </KVText>
        </KVPressable>
      </RowView>
    </View>
  );
}

type Props = Omit<EditorProps, 'onSave'> & {
  visible: boolean;
  /** Called by every press of "저장", also while the text is too long. The text itself goes to `onChangeText`. */
  onSavePress?: () => void;
  onClose: () => void;
};

/** The sheet in which an opinion is written. It cannot be closed while the text is too long. */
export function OpinionSheet({ visible, onSavePress, onClose, ...editor }: Props) {
  const bottomSheet = useRef<BottomSheetHandle>(null);
  const isTooLong = editor.textValue.length > editor.maxTextLength;
  return (
    <KVBottomSheet
      ref={bottomSheet}
      label="의견 작성"
      visible={visible}
      type="accordion"
      hasTextInput
      canCloseBackdropPress={!isTooLong}
      onClose={onClose}
    >
      <TextInputBoxItem
        {...editor}
        onSave={() => {
          onSavePress?.();
          if (!isTooLong) bottomSheet.current?.close();
        }}
      />
    </KVBottomSheet>
  );
}
