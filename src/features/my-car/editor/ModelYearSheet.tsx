import { useRef, useState } from 'react';
import { FlatList } from 'react-native';
import { useToday } from '@/core/clock';
import { type BottomSheetHandle, KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVButton } from '@/design-system/KVButton';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const YEAR_COUNT = 50;
const VISIBLE_ROWS = 5;

/** The model years to choose from, the newest last. */
const yearsUntil = (newestYear: number) =>
  Array.from({ length: YEAR_COUNT }, (_, index) => String(newestYear - YEAR_COUNT + 1 + index));

type Props = { isVisible: boolean; modelYear: string; onApply: (modelYear: string) => void; onClose: () => void };

export function ModelYearSheet({ isVisible, modelYear, onApply, onClose }: Props) {
  const sheet = useRef<BottomSheetHandle>(null);
  return (
    <KVBottomSheet
      ref={sheet}
      label="차량연식"
      visible={isVisible}
      type="accordion"
      canCloseBackdropPress
      onClose={onClose}
    >
      <Years
        modelYear={modelYear}
        onApply={(year) => {
          onApply(year);
          sheet.current?.close();
        }}
      />
    </KVBottomSheet>
  );
}

function Years({ modelYear, onApply }: Pick<Props, 'modelYear' | 'onApply'>) {
  const [selectedYear, setSelectedYear] = useState(modelYear);
  const { white, green50, adjustScale, basePadding } = useResponsiveStyle();
  const years = yearsUntil(useToday().getFullYear());
  const height = adjustScale(68);
  return (
    <>
      <FlatList
        accessibilityRole="radiogroup"
        data={years}
        style={{ height: VISIBLE_ROWS * height, flexGrow: 0 }}
        getItemLayout={(_, index) => ({ length: height, offset: height * index, index })}
        initialScrollIndex={YEAR_COUNT - VISIBLE_ROWS}
        initialNumToRender={VISIBLE_ROWS}
        keyExtractor={(year) => year}
        renderItem={({ item: year }) => {
          const isSelected = year === selectedYear;
          return (
            <KVPressable
              accessibilityRole="radio"
              aria-checked={isSelected}
              onPress={() => setSelectedYear(year)}
              style={{
                height,
                alignItems: 'center',
                justifyContent: 'center',
                backgroundColor: isSelected ? green50 : white,
              }}
            >
              <KVText b3 weight={isSelected ? '600' : '500'}>{`${year}년`}</KVText>
            </KVPressable>
          );
        }}
      />
      <KVButton
        text="적용하기"
        size="padding-width"
        disabled={!selectedYear}
        onPress={() => onApply(selectedYear)}
        containerStyle={{ marginHorizontal: basePadding, marginTop: adjustScale(12) }}
      />
    </>
  );
}
