import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KVCheckBox } from '@/design-system/KVCheckBox';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const TAGS = { required: '[필수] ', optional: '[선택] ', entire: '' };

type Props = {
  checked: boolean;
  type: keyof typeof TAGS;
  text: string;
  desc?: string;
  /** Opens the terms, by a tap on the text. Without it, that tap ticks the box. */
  onTermsOpen?: () => unknown;
  onCheck: () => unknown;
  containerStyle?: StyleProp<ViewStyle>;
};

/** One consent, or all of them at once (`entire`). */
export function KVAgreeCheckBox({ checked, type, text, desc, onTermsOpen, onCheck, containerStyle }: Props) {
  const { green500, gray100, gray500, adjustScale } = useResponsiveStyle();
  const isEntire = type === 'entire';
  return (
    <RowView
      gap={12}
      alignItems={desc ? 'flex-start' : 'center'}
      style={[
        { paddingVertical: adjustScale(desc ? 16 : 12) },
        isEntire && { borderBottomWidth: 1, borderBottomColor: gray100 },
        containerStyle,
      ]}
    >
      <KVPressable
        // Screen readers and keyboards need only the box to tick it.
        {...(onTermsOpen
          ? { accessibilityRole: 'link' }
          : { accessible: false, accessibilityRole: 'none', tabIndex: -1 })}
        onPress={onTermsOpen ?? onCheck}
        style={{ flex: 1 }}
      >
        <KVText b4 weight={isEntire ? 700 : 400}>
          {!isEntire && (
            <KVText b4 weight="600" color={green500}>
              {TAGS[type]}
            </KVText>
          )}
          {text}
        </KVText>
        {!!desc && (
          <View style={{ marginTop: adjustScale(4) }}>
            <KVText dt1 color={gray500}>
              {desc}
            </KVText>
          </View>
        )}
      </KVPressable>
      <KVCheckBox accessibilityLabel={`${TAGS[type]}${text}`} checked={checked} onCheck={onCheck} />
    </RowView>
  );
}
