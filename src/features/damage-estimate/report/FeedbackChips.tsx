import { ScrollView, View } from 'react-native';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useKVStyles } from '@/design-system/scaling';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const FEEDBACK_TEXT_LIST = [
  { key: 'price', text: '예상 가격 안내' },
  { key: 'convenience', text: '이용 편리성' },
  { key: 'damagedInfo', text: '파손부위 안내' },
  { key: 'report', text: '수리견적 리포트' },
  { key: 'etc', text: '기타' },
] as const;
type Chip = (typeof FEEDBACK_TEXT_LIST)[number];

type Props = { selectedFeedback: readonly string[]; onTextSelect: (key: string) => unknown };

function FeedbackTextButton({ chip, selectedFeedback, onTextSelect }: Props & { chip: Chip }) {
  const { gray100, gray500, green500, white, adjustScale } = useResponsiveStyle();
  const isSelected = selectedFeedback.includes(chip.key);
  return (
    <KVPressable
      accessibilityRole="checkbox"
      aria-checked={isSelected}
      onPress={() => onTextSelect(chip.key)}
      style={{
        paddingHorizontal: adjustScale(14),
        paddingVertical: adjustScale(8),
        borderRadius: adjustScale(20),
        backgroundColor: isSelected ? green500 : gray100,
      }}
    >
      <KVText b5 weight={isSelected ? '700' : '400'} color={isSelected ? white : gray500}>
        {chip.text}
      </KVText>
    </KVPressable>
  );
}

/** The chips in two rows, for windows that are wide enough. */
export function VehicleInspectFeedbackButtonStaticList(props: Props) {
  const { adjustScale } = useKVStyles();
  return (
    <View style={{ marginTop: adjustScale(60), paddingTop: adjustScale(16), gap: adjustScale(14) }}>
      {[FEEDBACK_TEXT_LIST.slice(0, 2), FEEDBACK_TEXT_LIST.slice(2)].map((chips) => (
        <View key={chips[0]?.key} style={{ flexDirection: 'row', justifyContent: 'center', gap: adjustScale(8) }}>
          {chips.map((chip) => (
            <FeedbackTextButton key={chip.key} chip={chip} {...props} />
          ))}
        </View>
      ))}
    </View>
  );
}

/** The chips in one row that scrolls, for narrow windows. */
export function VehicleInspectFeedbackButtonScrollList(props: Props) {
  const { adjustScale, basePadding } = useKVStyles();
  return (
    <ScrollView
      horizontal
      scrollsToTop={false}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={{ marginHorizontal: -basePadding, marginTop: adjustScale(60) }}
      contentContainerStyle={{ gap: adjustScale(8), paddingHorizontal: basePadding }}
    >
      {FEEDBACK_TEXT_LIST.map((chip) => (
        <FeedbackTextButton key={chip.key} chip={chip} {...props} />
      ))}
    </ScrollView>
  );
}
