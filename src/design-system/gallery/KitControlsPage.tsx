import { useState } from 'react';
import { View } from 'react-native';
import { KVCheckBox } from '../KVCheckBox';
import { KVDivider } from '../KVDivider';
import { KVText } from '../KVText';
import { RowView } from '../RowView';
import { Bullet } from '../ui-kit/Bullet';
import { Button, type ButtonProps } from '../ui-kit/Button';
import { Icon } from '../ui-kit/Icon';
import { Text } from '../ui-kit/Text';
import { HalfRoundTag, RectangleTag, RoundTag } from '../ui-kit/tags';
import { Sample } from './Sample';

const VARIANTS = [
  'solid-primary',
  'solid-secondary',
  'solid-assistive',
  'outline-primary',
  'outline-secondary',
  'white-assistive',
] as const;
const SIZES = [56, 48, 40, 32] as const;

export default function KitControlsPage() {
  const [taps, setTaps] = useState(0);
  const [isChecked, setChecked] = useState(true);
  const tap = () => setTaps(taps + 1);
  const enabledAndDisabled = (props: Omit<ButtonProps, 'text'>) => (
    <RowView gap={8}>
      <Button text="상담 신청" onPress={tap} containerStyle={{ flex: 1 }} {...props} />
      <Button text="신청 불가" onPress={tap} containerStyle={{ flex: 1 }} {...props} disabled />
    </RowView>
  );
  return (
    <View style={{ gap: 24 }}>
      <Sample name="Button">
        {VARIANTS.map((variant) => (
          <View key={variant}>{enabledAndDisabled({ variant, size: 48 })}</View>
        ))}
        {SIZES.map((size) => (
          <Button key={size} text={`높이 ${size}`} size={size} onPress={tap} />
        ))}
        <RowView gap={8}>
          <Button
            text="이전"
            size={40}
            variant="outline-secondary"
            gap={4}
            icon={{ icon: 'icon-caret-left-24', size: 16, position: 'left' }}
            containerStyle={{ flex: 1 }}
          />
          <Button
            text="다음"
            size={40}
            variant="outline-secondary"
            gap={4}
            icon={{ icon: 'icon-caret-right-24', size: 16 }}
            containerStyle={{ flex: 1 }}
          />
          <Button
            text="누름"
            size={40}
            style={({ pressed }) => pressed && { opacity: 0.5 }}
            containerStyle={{ flex: 1 }}
          />
        </RowView>
        <KVText b5>{taps}번 눌렀어요</KVText>
      </Sample>
      <Sample name="HalfRoundTag" isWide>
        <HalfRoundTag>즉시 출고</HalfRoundTag>
      </Sample>
      <Sample name="RectangleTag, RoundTag, Bullet, Icon">
        <RowView gap={8} justifyContent="flex-start">
          <RectangleTag variant="mono">국산</RectangleTag>
          <RectangleTag variant="blue">진행 중</RectangleTag>
          <RoundTag>추천</RoundTag>
          <Bullet />
          <Icon type="mono-page-back" />
          <Icon type="mono-page-back" width={32} color="primaryGreen500" />
        </RowView>
      </Sample>
      <Sample name="KVDivider, KVCheckBox">
        <KVDivider size={1} />
        <RowView justifyContent="flex-start" gap={16}>
          <KVCheckBox accessibilityLabel="글자 없는 상자" checked={isChecked} onCheck={() => setChecked(!isChecked)} />
          <KVDivider type="vertical" size={16} color="#DCDFE4" />
          <KVCheckBox text="글자와 함께" b4 checked={isChecked} onCheck={() => setChecked(!isChecked)} />
        </RowView>
      </Sample>
      <Sample name="Text">
        <Text size="b4" color="secondaryBlue500" weight="bold">
          시스템 글꼴 Text
        </Text>
      </Sample>
    </View>
  );
}
