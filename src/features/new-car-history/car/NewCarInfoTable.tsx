import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type TextLine = { text?: string; color?: string };
export type NewCarInfoTableRow = { title?: string; desc?: readonly TextLine[] };

const NONE = '-';

type Props = {
  /** `false` stands for a row that does not apply. A row without a title is left out too. */
  tableData: readonly (NewCarInfoTableRow | false)[];
  containerStyle?: StyleProp<ViewStyle>;
};

const createStyles = ({ adjustScale }: StyleValues) => ({
  cell: { flex: 1, paddingHorizontal: adjustScale(16), paddingVertical: adjustScale(14) },
});

/** A table with titles at the left and values at the right. */
export function NewCarInfoTable({ tableData, containerStyle }: Props) {
  const { styles, gray50, gray100, gray700 } = useResponsiveStyle(createStyles);
  return (
    <View style={[{ borderTopWidth: 1, borderColor: gray100 }, containerStyle]}>
      {tableData
        .filter((row) => row !== false)
        .filter(({ title }) => title)
        .map(({ title, desc }) => (
          <View key={title} style={{ flexDirection: 'row', borderBottomWidth: 1, borderColor: gray100 }}>
            <View style={[styles.cell, { backgroundColor: gray50 }]}>
              <KVText b5 color={gray700}>
                {title}
              </KVText>
            </View>
            <View style={[styles.cell, { borderLeftWidth: 1, borderColor: gray100 }]}>
              {(desc?.length ? desc : [{ text: NONE }]).map(({ text = NONE, color }, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: two lines may have the same text.
                <KVText key={index} b5 color={color}>
                  {text}
                </KVText>
              ))}
            </View>
          </View>
        ))}
    </View>
  );
}
