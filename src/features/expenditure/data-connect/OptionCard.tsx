import type { ReactNode } from 'react';
import { View } from 'react-native';
import { KVDivider } from '@/design-system/KVDivider';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  title: string;
  optionItem: readonly { title: string; rightComponent?: ReactNode; onPress?: () => unknown }[];
  descComponent?: ReactNode;
  /** Beside the title. */
  rightComponent?: ReactNode;
};

const createStyles = ({ adjustScale, basePadding }: StyleValues) => {
  const row = {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: basePadding,
  } as const;
  return {
    header: { ...row, minHeight: adjustScale(48), paddingTop: adjustScale(8) },
    row: { ...row, minHeight: adjustScale(56) },
    line: { marginHorizontal: basePadding },
    desc: { padding: basePadding },
  };
};

/** The settings of one data source: a title, rows and a description. */
export function OptionCard({ title, optionItem, descComponent, rightComponent }: Props) {
  const { styles, gray100, gray500 } = useResponsiveStyle(createStyles);
  return (
    <View>
      <View style={styles.header}>
        <KVText b5 weight="600" color={gray500}>
          {title}
        </KVText>
        {rightComponent}
      </View>
      {optionItem.map(({ title: rowTitle, rightComponent: valueComponent, onPress }) => {
        const content = (
          <>
            <KVText b4 weight="600">
              {rowTitle}
            </KVText>
            {valueComponent}
          </>
        );
        return onPress ? (
          <KVPressable key={rowTitle} onPress={onPress} style={styles.row}>
            {content}
          </KVPressable>
        ) : (
          <RowView key={rowTitle} style={styles.row}>
            {content}
          </RowView>
        );
      })}
      <KVDivider size={1} color={gray100} containerStyle={styles.line} />
      {descComponent && (
        <>
          <View style={styles.desc}>{descComponent}</View>
          <KVDivider size={1} color={gray100} containerStyle={styles.line} />
        </>
      )}
    </View>
  );
}
