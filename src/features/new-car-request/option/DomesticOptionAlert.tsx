import { View } from 'react-native';
import { KVIcon } from '@/design-system/KVIcon';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { OptionNote } from './optionRules';

type Props = OptionNote & { onClose: () => unknown };

/** Tells which options a tap has added or removed besides the tapped one. It covers the top of the list. */
export function DomesticOptionAlert({ title, openingDesc, optionList, closingDesc, onClose }: Props) {
  const { gray700, white, adjustScale, basePadding } = useResponsiveStyle();
  return (
    <View
      accessibilityRole="alert"
      style={{
        position: 'absolute',
        top: 0,
        left: 0,
        right: 0,
        gap: adjustScale(4),
        paddingHorizontal: basePadding,
        paddingVertical: adjustScale(12),
        backgroundColor: gray700,
      }}
    >
      <RowView gap={8}>
        <KVIcon icon="icon-alert-triangle-filled-20" size={20} />
        <KVText b5 weight="600" color={white} containerStyle={{ flex: 1 }}>
          {title}
        </KVText>
        <KVIconButton icon="icon-close-24" color={white} label="닫기" onPress={onClose} />
      </RowView>
      <KVText b5 weight="400" color={white}>
        {openingDesc}
        <KVText b5 weight="700" color={white}>
          {`‘${optionList.map(({ option_name }) => option_name).join(', ')}’`}
        </KVText>
        {` ${closingDesc}`}
      </KVText>
    </View>
  );
}
