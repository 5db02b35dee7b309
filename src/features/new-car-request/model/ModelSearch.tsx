import { useState } from 'react';
import { FlatList } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { CarModel } from '@/api/queries/cars.types';
import { useHasPaused } from '@/core/useHasPaused';
import { KeyboardAvoidingView } from '@/design-system/KeyboardAvoiding';
import { KVDivider } from '@/design-system/KVDivider';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { KVTextInput } from '@/design-system/KVTextInput';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { NewCarSearchResultCard } from './NewCarSearchResultCard';

/** Milliseconds without a key press before the search says that it has found nothing: half a syllable finds nothing. */
const TYPING_PAUSE = 600;

const normalize = (text: string) => text.trim().toLowerCase();

type Props = {
  placeholder: string;
  modelList: readonly CarModel[];
  onSelect: (model: CarModel) => unknown;
  onCancel: () => unknown;
};

/** Search for a model by a part of its name. The field is empty each time it opens. */
export function ModelSearch({ placeholder, modelList, onSelect, onCancel }: Props) {
  const [text, setText] = useState('');
  const hasPaused = useHasPaused(text, TYPING_PAUSE);
  const { gray50, gray100, gray500, green500, adjustScale, basePadding } = useResponsiveStyle();
  const { top } = useSafeAreaInsets();
  const results = text ? modelList.filter(({ name }) => normalize(name ?? '').includes(normalize(text))) : [];
  return (
    // The last results can be scrolled into sight above the keyboard.
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={top} style={{ flex: 1 }}>
      <RowView gap={12} style={{ paddingHorizontal: basePadding, paddingVertical: adjustScale(12) }}>
        <KVTextInput
          isSearch
          accessibilityLabel={placeholder}
          placeholder={placeholder}
          value={text}
          onChangeText={setText}
          returnKeyType="search"
          containerStyle={{ flex: 1 }}
        />
        <KVPressable onPress={onCancel}>
          <KVText b4 weight="600" color={green500}>
            취소
          </KVText>
        </KVPressable>
      </RowView>
      <KVDivider size={1} color={gray100} />
      <FlatList
        data={results}
        keyExtractor={({ id }, index) => `${id}-${index}`}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item }) => (
          <>
            <NewCarSearchResultCard model={item} searchText={text} onPress={onSelect} />
            <KVDivider size={1} color={gray100} />
          </>
        )}
        ListEmptyComponent={
          text && hasPaused ? (
            <KVText b4 color={gray500} textAlign="center" containerStyle={{ paddingVertical: adjustScale(80) }}>
              검색결과가 없습니다
            </KVText>
          ) : undefined
        }
        style={{ flex: 1, backgroundColor: gray50 }}
      />
    </KeyboardAvoidingView>
  );
}
