import { useLayoutEffect, useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { HeaderTextButton } from '@/design-system/HeaderTextButton';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { KVText } from '@/design-system/KVText';
import { KVTextInput } from '@/design-system/KVTextInput';
import { TextInputView } from '@/design-system/TextInputView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const MAX_LENGTH = 60;

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    container: { padding: basePadding, gap: adjustScale(8) },
    field: { flex: 1, paddingHorizontal: 0 },
    text: { alignSelf: 'stretch' },
  }) as const;

export default function ExpenditureLogMemoScreen({ navigation, route }: ScreenProps<'ExpenditureLogMemo'>) {
  const { form, onSubmit } = route.params ?? {};
  const { styles, gray500, green500 } = useResponsiveStyle(createStyles);
  const [memo, setMemo] = useState(form?.memo ?? '');
  useLayoutEffect(() => {
    const doneButton = (
      <HeaderTextButton isMain text="완료" color={green500} onPress={() => onSubmit?.({ ...form, memo })} />
    );
    navigation.setOptions({ header: (props) => <KVNavigationHeader {...props} rightComponent={doneButton} /> });
  }, [navigation, form, memo, onSubmit, green500]);
  return (
    <TextInputView style={styles.container}>
      <KVTextInput
        multiline
        autoFocus
        value={memo}
        placeholder="(선택) 메모를 입력해 주세요"
        maxLength={MAX_LENGTH}
        onChangeText={setMemo}
        hasBorder={false}
        containerStyle={styles.field}
        textContainerStyle={styles.field}
        style={styles.text}
      />
      <KVText b5 color={gray500} textAlign="right">
        {`${memo.length} / ${MAX_LENGTH}`}
      </KVText>
    </TextInputView>
  );
}
