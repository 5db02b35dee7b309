import { useRef, useState } from 'react';
import { FlatList } from 'react-native';
import { useToday } from '@/core/clock';
import { type BottomSheetHandle, KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVButton } from '@/design-system/KVButton';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';

const COUNT = 50;
const SHOWN = 5;

/** The model years to choose from, the newest last. */
const yearsUntil = (last: number) => Array.from({ length: COUNT }, (_, index) => String(last - COUNT + 1 + index));

type Props = { isVisible: boolean; modelYear: string; onApply: (modelYear: string) => void; onClose: () => void };

export function ModelYearSheet({ isVisible, modelYear, onApply, onClose }: Props) {
  const sheet = useRef<BottomSheetHandle>(null);
  return (
    <KVBottomSheet ref={sheet} visible={isVisible} type="accordion" canCloseBackdropPress onClose={onClose}>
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
  const [chosen, setChosen] = useState(modelYear);
  const { white, green50 } = useKVTheme();
  const { adjustScale, basePadding } = useKVStyles();
  const years = yearsUntil(useToday().getFullYear());
  const height = adjustScale(68);
  return (
    <>
      <FlatList
        accessibilityRole="radiogroup"
        data={years}
        style={{ height: SHOWN * height, flexGrow: 0 }}
        getItemLayout={(_, index) => ({ length: height, offset: height * index, index })}
        initialScrollIndex={COUNT - SHOWN}
        initialNumToRender={SHOWN}
        keyExtractor={(year) => year}
        renderItem={({ item: year }) => {
          const isChosen = year === chosen;
          return (
            <KVPressable
              accessibilityRole="radio"
              aria-checked={isChosen}
              onPress={() => setChosen(year)}
              style={{
                height,
                alignItems: 'center',
                justifyContent: 'center',
                backgroundColor: isChosen ? green50 : white,
              }}
            >
              <KVText b3 weight={isChosen ? '600' : '500'}>{`${year}년`}</KVText>
            </KVPressable>
          );
        }}
      />
      <KVButton
        text="적용하기"
        size="padding-width"
        disabled={!chosen}
        onPress={() => onApply(chosen)}
        containerStyle={{ marginHorizontal: basePadding, marginTop: adjustScale(12) }}
      />
    </>
  );
}
