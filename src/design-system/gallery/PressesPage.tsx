import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GlobalBaseModal } from '../GlobalBaseModal';
import { HeaderTextButton } from '../HeaderTextButton';
import { KVButton } from '../KVButton';
import { KVChipButton } from '../KVChipButton';
import { KVIconButton } from '../KVIconButton';
import { KVImage } from '../KVImage';
import { KVPressable } from '../KVPressable';
import { KVText } from '../KVText';
import { ListSelectableLabel } from '../ListSelectableLabel';
import { MenuItem } from '../MenuItem';
import { RowView } from '../RowView';
import { useKVTheme } from '../theme';
import { touchThrough } from '../touchThrough';
import { Button } from '../ui-kit/Button';
import { Sample } from './Sample';

const wait = () => new Promise((resolve) => setTimeout(resolve, 3000));
const openDialog = () =>
  GlobalBaseModal.open({
    title: '정비 항목을 삭제할까요?',
    cancelTitle: '취소',
    confirmTitle: '삭제',
    onConfirmPress: wait,
  });

/** Dots that are smaller than a finger and closer together, on a card that can be pressed too. */
function Dots() {
  const [tapSequence, setTapSequence] = useState('');
  const { gray50, green500 } = useKVTheme();
  const tap = (name: string) => () => setTapSequence(tapSequence + name);
  return (
    <View>
      <KVPressable
        accessibilityLabel="카드"
        onPress={tap('카드')}
        style={[StyleSheet.absoluteFill, { backgroundColor: gray50 }]}
      />
      <RowView justifyContent="flex-start" gap={8} style={[{ padding: 16 }, touchThrough]}>
        {['1', '2', '3', '4'].map((dot) => (
          <KVPressable
            key={dot}
            accessibilityLabel={`${dot}번`}
            onPress={tap(dot)}
            style={{ width: 16, height: 16, borderRadius: 8, backgroundColor: green500 }}
          />
        ))}
        <KVText b5>{`누른 차례 ${tapSequence}`}</KVText>
      </RowView>
    </View>
  );
}

/** Buttons, rows and words that wait for three seconds. */
export default function PressesPage() {
  const { gray100, gray500, gray900, white } = useKVTheme();
  return (
    <View style={{ gap: 24 }}>
      <Sample name="KVPressable">
        <Dots />
      </Sample>
      <Sample name="KVButton">
        <KVButton size="padding-width" text="견적 다시 받기" onPress={wait} />
        <KVButton size="padding-width" text="돌아가기" color={gray100} textColor={gray500} onPress={wait} />
      </Sample>
      <Sample name="Button">
        <RowView gap={8}>
          <Button text="상담 신청" size={48} onPress={wait} containerStyle={{ flex: 1 }} />
          <Button text="자세히" size={48} variant="outline-secondary" onPress={wait} containerStyle={{ flex: 1 }} />
        </RowView>
      </Sample>
      <Sample name="KVIconButton, HeaderTextButton, KVChipButton">
        <RowView justifyContent="flex-start" gap={24}>
          <KVIconButton icon="icon-car-24" label="자동차" onPress={wait} />
          <HeaderTextButton text="저장" isMain onPress={wait} />
          <HeaderTextButton text="삭제" color="#F2555A" onPress={wait} />
          <KVChipButton dt1 weight="700" text="쿠폰등록" color={gray100} onPress={wait} />
        </RowView>
        <RowView style={{ padding: 16, backgroundColor: gray900 }}>
          <KVIconButton icon="icon-close-24" color={white} label="닫기" onPress={wait} />
          <HeaderTextButton text="건너뛰기" color={white} onPress={wait} />
        </RowView>
      </Sample>
      <Sample name="MenuItem, ListSelectableLabel">
        <View style={{ marginHorizontal: -20 }}>
          <MenuItem title="알림 설정" onNavigate={wait} />
          <ListSelectableLabel text="현대자동차" icon="icon-car-24" onPress={wait} />
        </View>
      </Sample>
      <Sample name="KVPressable">
        <KVPressable onPress={wait} style={{ borderRadius: 12, borderWidth: 1, borderColor: gray100, padding: 16 }}>
          <KVImage img="voc-message" width={180} height={120} />
          <KVText>그랜저 하이브리드</KVText>
          <KVText b5 color={gray500}>
            월 612,300원부터
          </KVText>
        </KVPressable>
      </Sample>
      <Sample name="GlobalBaseModal">
        <KVButton size="padding-width" text="대화창의 답" onPress={openDialog} />
      </Sample>
    </View>
  );
}
