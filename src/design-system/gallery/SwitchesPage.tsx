import { useState } from 'react';
import { View } from 'react-native';
import { DashedLine } from '../DashedLine';
import { DownArrowChip } from '../DownArrowChip';
import { KVChipWithIconButton } from '../KVChipWithIconButton';
import { KVEmptyContents } from '../KVEmptyContents';
import { KVSwitchButton } from '../KVSwitchButton';
import { KVText } from '../KVText';
import { KVToggle } from '../KVToggle';
import { RowView } from '../RowView';
import { useKVTheme } from '../theme';
import { Sample } from './Sample';

export default function SwitchesPage() {
  const [isOn, setIsOn] = useState(true);
  const [taps, setTaps] = useState(0);
  const { gray200 } = useKVTheme();
  const toggle = () => {
    setIsOn(!isOn);
    setTaps(taps + 1);
  };
  const chip = {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    borderWidth: 1,
    borderColor: gray200,
    borderRadius: 100,
    paddingVertical: 4,
    paddingHorizontal: 12,
  } as const;
  return (
    <View style={{ gap: 24 }}>
      <Sample name="KVToggle">
        <RowView gap={16} justifyContent="flex-start">
          <KVToggle accessibilityLabel="알림" onOff={isOn} onToggle={toggle} />
          <KVToggle accessibilityLabel="꺼진 채 잠김" onOff={false} onToggle={toggle} isDisabled />
          <KVToggle accessibilityLabel="켜진 채 잠김" onOff onToggle={toggle} isDisabled />
          <KVText b5>{taps}번</KVText>
        </RowView>
      </Sample>
      <Sample name="KVSwitchButton">
        <KVSwitchButton
          title="자동 기록"
          desc="결제 알림이 오면 지출을 바로 적어 드려요."
          onOff={isOn}
          onToggle={toggle}
        />
        <KVSwitchButton title="문자 알림" desc="" onOff={!isOn} onToggle={toggle} />
      </Sample>
      <Sample name="DashedLine">
        <View style={{ flexDirection: 'row' }}>
          <DashedLine color={gray200} />
        </View>
      </Sample>
      <Sample name="RowView, KVChipWithIconButton, DownArrowChip">
        <RowView gap={8} justifyContent="flex-start">
          <KVChipWithIconButton
            title="26. 03. 15"
            rightIcon="icon-caret-down-24"
            iconSize={16}
            chipContainerStyle={chip}
          />
          <KVChipWithIconButton title="주행" leftIcon="icon-car-24" b4 weight="700" chipContainerStyle={chip} />
          <KVChipWithIconButton title="글자만" chipContainerStyle={chip} />
          <DownArrowChip title="3월" />
        </RowView>
      </Sample>
      <Sample name="KVEmptyContents">
        <KVEmptyContents
          style={{ paddingVertical: 40 }}
          emptyTitle="아직 기록이 없어요"
          emptyDescription="첫 주행을 기록해 보세요."
          buttonTitle="기록하기"
          onButtonPress={toggle}
        />
        <KVEmptyContents style={{ paddingVertical: 40 }} emptyDescription="검색 결과가 없어요." buttonTitle="안 보임" />
      </Sample>
    </View>
  );
}
