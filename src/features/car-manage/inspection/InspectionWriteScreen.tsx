import { useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { HeaderTextButton } from '@/design-system/HeaderTextButton';
import { KVAreaTextInput } from '@/design-system/KVAreaTextInput';
import { KVButton } from '@/design-system/KVButton';
import { KVIcon } from '@/design-system/KVIcon';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { KVText } from '@/design-system/KVText';
import { KVTextInput } from '@/design-system/KVTextInput';
import { QueryView } from '@/design-system/QueryView';
import { RowView } from '@/design-system/RowView';
import { TextInputView } from '@/design-system/TextInputView';
import { useFieldLock } from '@/design-system/useFormLock';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { InspectionItemDetail } from './inspectionApi';
import { useInspectionDetail } from './queries';
import { useInspectionForm } from './useInspectionForm';
import { useInspectionWrites } from './useInspectionWrites';

const createStyles = ({ adjustScale, basePadding }: StyleValues) => ({
  fields: { padding: basePadding, gap: adjustScale(24) },
  label: { marginBottom: adjustScale(8) },
});

type EditorProps = {
  vehicleId: number;
  inspectionId: number;
  /** Missing for a new item. */
  storedItem?: InspectionItemDetail;
  navigation: ScreenProps<'InspectionWrite'>['navigation'];
};

function Editor({ vehicleId, inspectionId, storedItem, navigation }: EditorProps) {
  const { styles, gray400, gray500, green500, error } = useResponsiveStyle(createStyles);
  const form = useInspectionForm(storedItem?.inspectionItemDto);
  const writes = useInspectionWrites(vehicleId, inspectionId);
  const [isTyping, setIsTyping] = useState(false);
  const scrollView = useRef<ScrollView>(null);
  const isBuiltIn = !!storedItem?.baseInspectionItemDto;

  const latestWrites = useRef(writes);
  latestWrites.current = writes;
  useLayoutEffect(() => {
    if (!storedItem) return;
    const resetButton = {
      text: '초기화',
      color: gray500,
      onPress: () =>
        GlobalBaseModal.open({
          title: '정비주기를 초기화 할까요?',
          confirmTitle: '초기화',
          cancelTitle: '취소',
          onConfirmPress: () => latestWrites.current.initialize(),
        }),
    };
    const deleteButton = {
      text: '삭제',
      color: error,
      onPress: () =>
        GlobalBaseModal.open({
          title: '정비 항목을 삭제할까요?',
          desc: '정비 항목의 모든 지출 기록이 삭제 되며 삭제한 기록은 복구할 수 없습니다',
          confirmTitle: '전체 삭제',
          cancelTitle: '취소',
          onConfirmPress: () => latestWrites.current.remove(),
        }),
    };
    navigation.setOptions({
      title: '정비 항목 수정',
      header: (props) => (
        <KVNavigationHeader
          {...props}
          rightComponent={<HeaderTextButton {...(isBuiltIn ? resetButton : deleteButton)} />}
        />
      ),
    });
  }, [navigation, storedItem, isBuiltIn, gray500, error]);

  return (
    <TextInputView
      containerStyle={useFieldLock(writes.isWriting)}
      onKeyboardDidShow={() => {
        setIsTyping(true);
        scrollView.current?.scrollToEnd();
      }}
      onKeyboardWillHide={() => setIsTyping(false)}
    >
      <ScrollView ref={scrollView} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.fields}>
        <View>
          <KVText b5 weight="600" containerStyle={styles.label}>
            {'정비 항목'}
            <KVText b5 weight={isBuiltIn ? '400' : '700'} color={isBuiltIn ? gray400 : green500}>
              {isBuiltIn ? ' (수정 불가)' : ' *'}
            </KVText>
          </KVText>
          <KVTextInput
            accessibilityLabel="정비 항목"
            placeholder="항목명 입력"
            value={form.name}
            editable={!isBuiltIn}
            hasClearButton
            onChangeText={form.changeName}
            onClearPress={() => form.changeName('')}
          />
        </View>
        <KVAreaTextInput
          label="정비 주기"
          isRequired
          divider="・"
          inputList={[
            {
              value: form.distance,
              placeholder: '10,000',
              inputMode: 'numeric',
              digits: 7,
              dummyText: 'km',
              dummyTextSize: 16,
              onTextChanged: form.changeDistance,
            },
            {
              value: form.months,
              placeholder: '12',
              inputMode: 'numeric',
              digits: 2,
              dummyText: '개월',
              dummyTextSize: 16,
              onTextChanged: form.changeMonths,
            },
          ]}
        />
        <RowView gap={4} justifyContent="flex-start">
          <KVIcon icon="icon-info-filled-16" size={16} />
          <KVText b5 color={form.lacksDistance ? error : gray500} accessibilityLiveRegion="polite">
            {form.lacksDistance ? '주행거리(km)는 꼭 입력해 주세요' : '정비주기(거리/기간)에 맞춰 알려드립니다.'}
          </KVText>
        </RowView>
      </ScrollView>
      {!isTyping && (
        <KVButton
          text={inspectionId ? '수정하기' : '추가하기'}
          disabled={!form.isValid}
          onPress={() => writes.save(form.item)}
        />
      )}
    </TextInputView>
  );
}

/** The editor that adds an item of the user's own, or changes an item's cycles. */
export default function InspectionWriteScreen({ navigation, route }: ScreenProps<'InspectionWrite'>) {
  const { isEditable, ...params } = route.params;
  const vehicleId = Number(params.vehicleId);
  const inspectionId = (isEditable && Number(params.inspectionId)) || 0;
  const detail = useInspectionDetail({ vehicleId, inspectionId });
  /**
   * The last loaded item. It keeps the form and its typed texts on the screen while the item loads again, for example
   * after a repair was recorded in a screen above.
   */
  const latestDetail = useRef(detail.data);
  if (detail.data) latestDetail.current = detail.data;
  const editorProps = { vehicleId, inspectionId, navigation };
  if (!inspectionId) return <Editor {...editorProps} />;
  return (
    <QueryView query={{ ...detail, data: latestDetail.current }} errorSubject="정비 항목을">
      {(storedItem) => <Editor {...editorProps} storedItem={storedItem} />}
    </QueryView>
  );
}
