import { useState } from 'react';
import { View } from 'react-native';
import { DraggableSheet } from '../DraggableSheet';
import { FormView } from '../FormView';
import { KVButton } from '../KVButton';
import { KVCarousel } from '../KVCarousel';
import { KVText } from '../KVText';
import { KVTextInput } from '../KVTextInput';
import { PageHeading } from '../PageHeading';
import { SheetIntro } from '../SheetIntro';
import { SubScreenView } from '../SubScreenView';
import { useKVStyles } from '../scaling';
import { TabScrollView } from '../TabScrollView';
import { TextInputView } from '../TextInputView';
import { useKVTheme } from '../theme';
import { Sample } from './Sample';

const PAINTS = ['#374151', '#009456', '#086CD9', '#F2555A'];
const [LOW, HIGH] = [80, 200];

function Dragged() {
  const [height, setHeight] = useState(LOW);
  const { gray100, white } = useKVTheme();
  const release = (dy: number) => {
    const height = dy < 0 ? HIGH : LOW;
    setHeight(height);
    return height;
  };
  return (
    <View style={{ height: 240, overflow: 'hidden', backgroundColor: gray100 }}>
      <DraggableSheet
        height={height}
        minHeight={LOW}
        maxHeight={HIGH}
        onRelease={release}
        style={{ backgroundColor: white }}
      >
        <KVText containerStyle={{ padding: 20 }}>위아래로 끌어 보세요</KVText>
      </DraggableSheet>
    </View>
  );
}

/** The base views of screens, and parts of sheets. */
export default function FramesPage() {
  const { windowWidth } = useKVStyles();
  const [plate, setPlate] = useState('');
  const [comment, setComment] = useState('');
  return (
    <View style={{ gap: 24 }}>
      <Sample name="FormView, PageHeading" isWide>
        <View style={{ height: 280 }}>
          <FormView footer={<KVButton text="다음" disabled={!plate} />}>
            <PageHeading>차량번호를 알려주세요</PageHeading>
            <KVTextInput label="차량번호" value={plate} onChangeText={setPlate} />
          </FormView>
        </View>
      </Sample>
      <Sample name="TextInputView" isWide>
        <View style={{ height: 200 }}>
          <TextInputView>
            <KVText containerStyle={{ flex: 1, padding: 20 }}>목록과 그 아래의 입력란</KVText>
            <KVTextInput
              label="댓글"
              value={comment}
              onChangeText={setComment}
              containerStyle={{ marginHorizontal: 20 }}
            />
            <KVButton text="등록" disabled={!comment} />
          </TextInputView>
        </View>
      </Sample>
      <Sample name="TabScrollView" isWide>
        <TabScrollView style={{ height: 80 }} contentContainerStyle={{ padding: 20, gap: 20 }}>
          <KVText>아래쪽 탭의 화면</KVText>
          <KVText>열린 탭을 다시 누르면 맨 위로</KVText>
        </TabScrollView>
      </Sample>
      <Sample name="SubScreenView" isWide>
        <SubScreenView style={{ padding: 20 }}>
          <KVText>입력할 것이 없는 화면의 바탕</KVText>
        </SubScreenView>
      </Sample>
      <Sample name="KVCarousel" isWide>
        <KVCarousel
          data={PAINTS}
          renderItem={(paint) => <View style={{ flex: 1, backgroundColor: paint }} />}
          width={windowWidth}
          height={160}
          dotContainerStyle={{ position: 'absolute', bottom: 20, left: 0, right: 0 }}
        />
      </Sample>
      <Sample name="DraggableSheet" isWide>
        <Dragged />
      </Sample>
      <Sample name="SheetIntro">
        <SheetIntro title="카드를 등록해 보세요" text="대리 호출이 더 편해져요." icon="icon-info-80" />
      </Sample>
    </View>
  );
}
