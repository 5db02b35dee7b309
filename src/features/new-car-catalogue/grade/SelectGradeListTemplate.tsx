import { useQuery } from '@tanstack/react-query';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { carQuery } from '@/api/queries/cars';
import type { CarGrade } from '@/api/queries/cars.types';
import type { Id } from '@/api/rest/newCar.types';
import { modelYearText } from '@/core/format';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { QueryView } from '@/design-system/QueryView';
import { carPriceText } from '@/design-system/ui-kit';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { formatGradeList } from './fuelGroups';

type Props = { modelId: Id; onPressGrade: (gradeId: number) => unknown };

const createStyles = ({ adjustScale, basePadding, gray100, white }: StyleValues) =>
  ({
    page: { padding: basePadding, gap: adjustScale(28) },
    group: { gap: adjustScale(8) },
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(12),
      padding: adjustScale(16),
      borderWidth: 1,
      borderRadius: adjustScale(12),
      borderColor: gray100,
      backgroundColor: white,
    },
    names: { flex: 1 },
  }) as const;

function GradeCard({ grade, onPress }: { grade: CarGrade; onPress: () => unknown }) {
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  return (
    <KVPressable onPress={onPress} style={styles.card}>
      <View style={styles.names}>
        <KVText dt1 color={gray500}>
          {modelYearText(grade.year)}
        </KVText>
        <KVText b4 weight="600">
          {grade.name}
        </KVText>
      </View>
      <KVText b5 color={gray500}>
        {carPriceText(grade.price)}
      </KVText>
    </KVPressable>
  );
}

/** The grades of a model, grouped by fuel. */
export function SelectGradeListTemplate({ modelId, onPressGrade }: Props) {
  const { styles, gray50, gray500 } = useResponsiveStyle(createStyles);
  const { bottom } = useSafeAreaInsets();
  const grades = useQuery(carQuery.getGradeList({ modelId }));
  return (
    <View style={{ flex: 1, backgroundColor: gray50 }}>
      <QueryView query={grades} errorSubject="세부모델을">
        {(list) =>
          list.length === 0 ? (
            <KVEmptyContents emptyDescription="판매 중인 세부모델이 없어요" />
          ) : (
            <ScrollView contentContainerStyle={[styles.page, { paddingBottom: styles.page.padding + bottom }]}>
              {formatGradeList(list).map(({ type, contents }) => (
                <View key={type} style={styles.group}>
                  <KVText b5 weight="700" color={gray500} accessibilityRole="header">
                    {type}
                  </KVText>
                  {contents.map((grade) => (
                    <GradeCard key={grade.id} grade={grade} onPress={() => onPressGrade(grade.id)} />
                  ))}
                </View>
              ))}
            </ScrollView>
          )
        }
      </QueryView>
    </View>
  );
}
