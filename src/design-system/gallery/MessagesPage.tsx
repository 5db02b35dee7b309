import { useState } from 'react';
import { View } from 'react-native';
import { DEFAULT_NETWORK_ERROR_PARAM, GlobalBaseModal } from '../GlobalBaseModal';
import { KavrinMarketSpinner } from '../KavrinMarketSpinner';
import { KVBaseModal } from '../KVBaseModal';
import { KVButton } from '../KVButton';
import { KVChipButton } from '../KVChipButton';
import { KVHighlightText } from '../KVHighlightText';
import { KVLoadingModal } from '../KVLoadingModal';
import { KVRadioButton } from '../KVRadioButton';
import { KVText } from '../KVText';
import { KVTooltip } from '../KVTooltip';
import { Loading } from '../Loading';
import { RowView } from '../RowView';
import { Toast, type ToastOptions } from '../Toast';
import { useKVTheme } from '../theme';
import { Tooltip } from '../ui-kit/Tooltip';
import { Sample } from './Sample';

const toasts: Record<string, ToastOptions> = {
  토스트: { text: '카드를 등록했어요' },
  '두 줄 토스트': { text: '정비 주기를 바꿨어요. 다음 점검일은 홈에서 확인할 수 있어요' },
  '버튼이 있는 토스트': {
    text: '장소를 저장했어요',
    action: { actionText: '보기', actionBackground: '#4B5563', onActionPress: () => {} },
  },
  '위쪽 토스트': { text: '위에서 내려와요', onTop: true },
  '기다리는 토스트': {
    text: '자동 결제 중..',
    hasIcon: false,
    animation: 'spinner',
    hasAnimation: true,
    isDisableAutoClose: true,
  },
};

const WAIT = 2500;
const CHOICES = [
  { id: 'PURCHASE', text: '할부 · 일시불' },
  { id: 'RENTAL', text: '렌트 · 리스' },
] as const;

/** A dialog whose answer opens another one. */
const openTwoInTurn = () =>
  GlobalBaseModal.open({
    title: '정비 항목을 삭제할까요?',
    titleHighlight: '삭제',
    desc: '삭제한 기록은 복구할 수 없습니다',
    cancelTitle: '취소',
    confirmTitle: '삭제',
    onConfirmPress: () => GlobalBaseModal.open(DEFAULT_NETWORK_ERROR_PARAM),
  });

export default function MessagesPage() {
  const theme = useKVTheme();
  const [wait, setWait] = useState('');
  const [isNotice, setIsNotice] = useState(false);
  const [choice, setChoice] = useState<(typeof CHOICES)[number]['id']>('PURCHASE');
  const waitFor = (name: string) => {
    setWait(name);
    setTimeout(() => setWait(''), WAIT);
  };
  return (
    <View style={{ gap: 24 }}>
      <Sample name="Toast">
        {Object.entries(toasts).map(([name, options]) => (
          <KVButton key={name} size="padding-width" text={name} onPress={() => Toast.info('manage', options)} />
        ))}
      </Sample>
      <Sample name="GlobalBaseModal">
        <KVButton
          size="padding-width"
          text="오류 대화창"
          onPress={() => GlobalBaseModal.open(DEFAULT_NETWORK_ERROR_PARAM)}
        />
        <KVButton size="padding-width" text="이어지는 대화창" onPress={openTwoInTurn} />
      </Sample>
      <Sample name="KVBaseModal">
        <KVButton size="padding-width" text="닫기와 30일간 보지 않기" onPress={() => setIsNotice(true)} />
      </Sample>
      <Sample name="KVLoadingModal">
        <KVButton size="padding-width" text="기다림" onPress={() => waitFor('modal')} />
      </Sample>
      <Sample name="KavrinMarketSpinner">
        <KVButton size="padding-width" text="흰 바탕의 기다림" onPress={() => waitFor('market')} />
      </Sample>
      <Sample name="KVChipButton">
        <RowView justifyContent="flex-start" gap={8}>
          <KVChipButton dt1 weight="700" text="삭제" color={theme.gray100} />
          <KVChipButton dt1 weight="700" text="쿠폰등록" color={theme.green500} textColor={theme.white} />
        </RowView>
      </Sample>
      <Sample name="KVHighlightText">
        <KVHighlightText b4 text="그랜저 하이브리드 (GN7)" highlightText="(gn7)" highlightWeight="700" weight="400" />
      </Sample>
      <Sample name="KVRadioButton">
        <KVRadioButton buttonList={CHOICES} selectedId={choice} onPress={setChoice} b4 />
        <KVRadioButton buttonList={CHOICES} selectedId={choice} onPress={setChoice} direction="column" gap={12} b5 />
      </Sample>
      <Sample name="KVTooltip">
        <View style={{ height: 70 }}>
          <KVTooltip>
            <KVText b5 color={theme.white}>
              여러 명의 딜러와 상담하고 비교해 보세요
            </KVText>
          </KVTooltip>
        </View>
        <View style={{ height: 70 }}>
          <KVTooltip reverseArrow arrowSize={10}>
            <KVText b5 color={theme.white}>
              아래를 가리켜요
            </KVText>
          </KVTooltip>
        </View>
      </Sample>
      <Sample name="Tooltip">
        <View style={{ height: 44 }}>
          <Tooltip.Phrase description="견적이 도착했어요" closeButton={{ hasClose: true }} />
        </View>
        <View style={{ height: 44 }}>
          <Tooltip.Phrase description="아래를 가리켜요" arrowPosition="bottom" />
        </View>
        <View style={{ alignSelf: 'flex-start', marginTop: 12, padding: 12, backgroundColor: theme.gray50 }}>
          <KVText b5>즉시 출고</KVText>
          <Tooltip description="NEW" position={{ top: -12, right: -12 }} />
        </View>
      </Sample>
      <Sample name="Loading">
        <View style={{ height: 160, backgroundColor: theme.gray50 }}>
          <Loading style={{ backgroundColor: theme.white }} />
        </View>
      </Sample>
      <KVBaseModal
        visible={isNotice}
        title="새로운 버전이 나왔어요"
        desc="더 편리해진 기능을 만나 보세요"
        confirmTitle="업데이트"
        onConfirmPress={() => setIsNotice(false)}
        onClosePress={() => setIsNotice(false)}
        onClosePermanent={() => setIsNotice(false)}
      />
      <KVLoadingModal visible={wait === 'modal'} desc={'내 차 정보를 가져올게요\n잠시만 기다려주세요'} />
      <KavrinMarketSpinner visible={wait === 'market'} hasBackdrop />
    </View>
  );
}
