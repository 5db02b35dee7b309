import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const TIPS = [
  ['도로명 + 건물번호', '판교역로 235, 제주 첨단로 242'],
  ['지역명(동/리)+번지', '삼평동 2681, 제주 영평동 2181'],
  ['지역명+건물명', '분당 주공, 연수동 주공 3차'],
  ['사서함명+번호', '분당 우체국사서함 1~100'],
] as const;

const createStyles = ({ adjustScale, gray100 }: StyleValues) => {
  const cell = {
    justifyContent: 'center',
    paddingHorizontal: adjustScale(12),
    paddingVertical: adjustScale(10),
  } as const;
  return {
    table: { marginTop: adjustScale(12), borderTopWidth: 1, borderTopColor: gray100 },
    row: { flexDirection: 'row', borderBottomWidth: 1, borderBottomColor: gray100 },
    title: { ...cell, flex: 2 },
    value: { ...cell, flex: 3 },
  } as const;
};

function TableItem({ title, value }: { title: string; value: string }) {
  const { styles, white, gray50, gray600 } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.row}>
      <View style={[styles.title, { backgroundColor: gray50 }]}>
        <KVText b5>{title}</KVText>
      </View>
      <View style={[styles.value, { backgroundColor: white }]}>
        <KVText b5 weight="400" color={gray600}>
          {/* Each example stays on one line: only the space after a comma may break. */}
          {value.replace(/(?<!,) /g, '\u00A0')}
        </KVText>
      </View>
    </View>
  );
}

/** Tips for the search, shown until there is a result. */
export function AddressSearchTip({ containerStyle }: { containerStyle?: StyleProp<ViewStyle> }) {
  const { styles, blue500 } = useResponsiveStyle(createStyles);
  return (
    <View style={containerStyle}>
      <KVText b4>
        <KVText b4 weight="700" color={blue500}>
          {'TIP_  '}
        </KVText>
        이렇게 검색하세요!
      </KVText>
      <View style={styles.table}>
        {TIPS.map(([title, value]) => (
          <TableItem key={title} title={title} value={value} />
        ))}
      </View>
    </View>
  );
}
