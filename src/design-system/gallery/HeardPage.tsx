import { useState } from 'react';
import { View } from 'react-native';
import { KVAnimation } from '../KVAnimation';
import { KVIcon } from '../KVIcon';
import { KVIconButton } from '../KVIconButton';
import { KVImage } from '../KVImage';
import { KVPressable } from '../KVPressable';
import { KVText } from '../KVText';
import { LiveText } from '../LiveText';
import { WaitSign } from '../Loading';
import { RowView } from '../RowView';
import { useKVTheme } from '../theme';
import { Sample } from './Sample';

/** What the component beside it has to bring. */
const Rule = ({ children }: { children: string }) => (
  <KVText b5 color={useKVTheme().gray500}>
    {children}
  </KVText>
);

function Price() {
  const [price, setPrice] = useState(12_000);
  return (
    <RowView gap={16} justifyContent="flex-start">
      <KVIconButton icon="icon-minus-circle-28" label="1,000원 낮추기" onPress={() => setPrice(price - 1000)} />
      <LiveText b3 weight="700">{`${price.toLocaleString()}원`}</LiveText>
      <KVIconButton icon="icon-plus-circle-28" label="1,000원 올리기" onPress={() => setPrice(price + 1000)} />
    </RowView>
  );
}

function Volume() {
  const [volume, setVolume] = useState(3);
  const { gray100, green500 } = useKVTheme();
  return (
    <View
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel="소리 크기"
      aria-valuetext={`5단계 중 ${volume}단계`}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent: { actionName } }) =>
        setVolume(Math.min(5, Math.max(1, volume + (actionName === 'increment' ? 1 : -1))))
      }
      style={{ height: 8, borderRadius: 4, backgroundColor: gray100 }}
    >
      <View style={{ width: `${volume * 20}%`, height: 8, borderRadius: 4, backgroundColor: green500 }} />
    </View>
  );
}

/** What a component brings so that people hear what others see. */
export default function HeardPage() {
  const { gray50 } = useKVTheme();
  const card = { gap: 4, padding: 16, borderRadius: 12, backgroundColor: gray50 };
  return (
    <View style={{ gap: 32 }}>
      <Sample name="KVImage">
        <Rule>그림 속 글은 저절로 읽힙니다. 다른 말이 필요할 때만 accessibilityLabel을 적습니다.</Rule>
        <KVImage img="connected-event-img-3" fullWidth aspectRatio={375 / 490} />
      </Sample>
      <Sample name="KVIcon">
        <Rule>뜻이 있는 아이콘에는 accessibilityLabel을, 꾸미는 아이콘에는 아무것도 적지 않습니다.</Rule>
        <RowView gap={4} justifyContent="flex-start">
          <KVText>엔진오일</KVText>
          <KVIcon icon="icon-auto-badge-16" size={18} accessibilityLabel="자동 입력" />
        </RowView>
      </Sample>
      <Sample name="KVPressable">
        <Rule>
          안에 있는 글이 이름이 됩니다. accessibilityLabel은 그 글을 모두 가리므로, 보이는 것을 빠짐없이 담습니다.
        </Rule>
        <KVPressable onPress={() => {}} style={card}>
          <KVText weight="700">강남주유소</KVText>
          <KVText b5>350m</KVText>
        </KVPressable>
        <KVPressable accessibilityLabel="350m 강남주유소 길찾기" onPress={() => {}} style={card}>
          <KVIcon icon="icon-guide-24" />
          <KVText b5>350m</KVText>
        </KVPressable>
      </Sample>
      <Sample name="LiveText">
        <Rule>누른 곳과 다른 자리에서 바뀌는 금액은 LiveText로 적습니다. 바뀔 때마다 읽힙니다.</Rule>
        <Price />
      </Sample>
      <Sample name="WaitSign">
        <Rule>기다림을 보여 주는 그림을 감쌉니다. TurningSpinner와 Spinner에는 이미 들어 있습니다.</Rule>
        <WaitSign>
          <KVAnimation animation="skeleton" loop width={240} height={120} />
        </WaitSign>
      </Sample>
      <Sample name="accessible">
        <Rule>
          역할을 직접 주는 View는 accessible이 있어야 아이폰에서 읽힙니다. 밀어서 바꾸는 값에는 동작도 줍니다.
        </Rule>
        <Volume />
      </Sample>
    </View>
  );
}
