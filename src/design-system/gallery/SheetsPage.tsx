import { useRef, useState } from 'react';
import { View } from 'react-native';
import { ChoiceBottomSheet } from '../ChoiceBottomSheet';
import { DEFAULT_NETWORK_ERROR_PARAM, GlobalBaseModal } from '../GlobalBaseModal';
import { InquiryBottomSheet } from '../InquiryBottomSheet';
import { KVActionSheet } from '../KVActionSheet';
import { type BottomSheetHandle, KVBottomSheet, type KVBottomSheetProps } from '../KVBottomSheet';
import { KVButton } from '../KVButton';
import { KVText } from '../KVText';
import { PhotoSourceSheet } from '../PhotoSourceSheet';
import { Toast } from '../Toast';
import { useKVTheme } from '../theme';
import { FullScreenModal } from '../ui-kit/FullScreenModal';
import { INITIAL_RADIO_BOTTOM_SHEET_INFO, RadioBottomSheet } from '../ui-kit/RadioBottomSheet';
import { useBottomSheet } from '../useBottomSheet';
import { Sample } from './Sample';

const LINES = Array.from({ length: 14 }, (_, index) => ({ id: index, text: `${index + 1}번째 줄` }));
const PERIODS = [24, 36, 48, 60].map((months) => ({ id: months, text: `${months}개월` }));

type Sheet = Omit<KVBottomSheetProps, 'visible' | 'ref'>;
const sheets: Record<string, Sheet> = {
  '기본 시트': { canCloseBackdropPress: true },
  '손잡이가 있는 시트': { type: 'accordion', canCloseBackdropPress: true },
  '머리글이 있는 시트': { hasHeader: true, headerTitle: '할부기간' },
  '왼쪽 닫기와 오른쪽 버튼': {
    hasHeader: true,
    headerTitle: '필터',
    hasHeaderLeftCloseButton: true,
    hasRightOtherButton: true,
    rightOtherButton: <KVText b4>초기화</KVText>,
    rightOtherButtonPress: () => Toast.info('manage', { text: '초기화했어요' }),
  },
  '전체 높이 시트': { fullSize: true, hasHeader: true, headerTitle: '전체 높이' },
  '어둡게 하지 않는 시트': { backdrop: false, canCloseBackdropPress: true },
  '위에 안내가 있는 시트': {
    canCloseBackdropPress: true,
    backdropContent: (
      <KVText color="#FFFFFF" textAlign="center" style={{ paddingBottom: 12 }}>
        안내가 시트와 함께 움직여요
      </KVText>
    ),
  },
};

export default function SheetsPage() {
  const theme = useKVTheme();
  const [sheetName, setSheetName] = useState('');
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const [radioSheetProps, setRadioSheetProps] = useState(INITIAL_RADIO_BOTTOM_SHEET_INFO);
  const [fullScreenAnimation, setFullScreenAnimation] = useState<'none' | 'slide'>();
  const choices = useBottomSheet();
  const [period, setPeriod] = useState(36);
  const photo = useBottomSheet();
  const sheet = useRef<BottomSheetHandle>(null);
  const radioSheet = useRef<BottomSheetHandle>(null);
  const radioDefaults = { buttonList: PERIODS, headerTitle: '할부기간', visible: true };
  return (
    <View style={{ gap: 24 }}>
      <Sample name="KVBottomSheet">
        {Object.keys(sheets).map((name) => (
          <KVButton key={name} size="padding-width" text={name} onPress={() => setSheetName(name)} />
        ))}
      </Sample>
      <Sample name="KVActionSheet">
        <KVButton size="padding-width" text="메뉴" onPress={() => setIsMenuOpen(true)} />
      </Sample>
      <Sample name="RadioBottomSheet">
        <KVButton
          size="padding-width"
          text="라디오 시트"
          onPress={() =>
            setRadioSheetProps({ ...radioDefaults, onPressSelectButton: () => radioSheet.current?.close() })
          }
        />
        <KVButton
          size="padding-width"
          text="선택 버튼이 있는 긴 라디오 시트"
          onPress={() => setRadioSheetProps({ ...radioDefaults, buttonList: LINES, selectButtonText: '선택 완료' })}
        />
      </Sample>
      <Sample name="ChoiceBottomSheet">
        <KVButton size="padding-width" text="하나를 고르면 닫히는 시트" onPress={choices.openSheet} />
      </Sample>
      <Sample name="PhotoSourceSheet">
        <KVButton size="padding-width" text="사진을 가져올 곳" onPress={photo.openSheet} />
      </Sample>
      <Sample name="FullScreenModal">
        <KVButton size="padding-width" text="전체 화면" onPress={() => setFullScreenAnimation('none')} />
        <KVButton size="padding-width" text="올라오는 전체 화면" onPress={() => setFullScreenAnimation('slide')} />
      </Sample>
      <Sample name="InquiryBottomSheet">
        <KVButton
          size="padding-width"
          text="문의 시트"
          onPress={() =>
            InquiryBottomSheet.open({
              name: '대리운전',
              description: '평일 09:00 ~ 18:00',
              onPress: () => Toast.info('manage', { text: '전화를 걸어요' }),
              onBottomSheetClose: () => Toast.info('manage', { text: '문의 시트를 닫았어요' }),
            })
          }
        />
      </Sample>
      <KVBottomSheet {...sheets[sheetName]} ref={sheet} visible={sheetName !== ''} onClose={() => setSheetName('')}>
        <View style={{ padding: 20, gap: 16 }}>
          <KVText b2 weight="700">
            {sheetName}
          </KVText>
          <KVText b4 color={theme.gray500}>
            시트의 높이는 내용이 정해요. 배경을 누르거나 아래 버튼으로 닫을 수 있어요.
          </KVText>
          <KVButton
            size="padding-width"
            text="대화창 열기"
            color={theme.gray700}
            onPress={() => GlobalBaseModal.open(DEFAULT_NETWORK_ERROR_PARAM)}
          />
          <KVButton size="padding-width" text="시트 닫기" onPress={() => sheet.current?.close()} />
        </View>
      </KVBottomSheet>
      <KVActionSheet
        label="차량 메뉴"
        visible={isMenuOpen}
        canCloseBackdropPress
        menuList={[
          { id: 'main', name: '대표 차량으로 설정' },
          { id: 'edit', name: '차량 정보 수정' },
          { id: 'delete', name: '삭제', color: theme.error },
        ]}
        onPress={(id) => Toast.info('manage', { text: id })}
        onClose={() => setIsMenuOpen(false)}
      />
      <ChoiceBottomSheet
        visible={choices.isVisible}
        title="기간"
        items={PERIODS}
        textOf={({ text }) => text}
        isSelected={({ id }) => id === period}
        onPressItem={({ id }) => setPeriod(id)}
        onClose={choices.closeSheet}
      />
      <PhotoSourceSheet
        visible={photo.isVisible}
        onPress={(from) => Toast.info('manage', { text: from })}
        onClose={photo.closeSheet}
      />
      <RadioBottomSheet
        {...radioSheetProps}
        containerRef={radioSheet}
        onClose={() => setRadioSheetProps(INITIAL_RADIO_BOTTOM_SHEET_INFO)}
      />
      {(['none', 'slide'] as const).map((animationType) => (
        <FullScreenModal
          key={animationType}
          visible={fullScreenAnimation === animationType}
          animationType={animationType}
          onPressGoBack={() => setFullScreenAnimation(undefined)}
          onClose={() => setFullScreenAnimation(undefined)}
        >
          <KVText containerStyle={{ padding: 20 }}>상태 표시줄 아래를 모두 덮어요.</KVText>
        </FullScreenModal>
      ))}
    </View>
  );
}
