import { useRef, useState } from 'react';
import { View } from 'react-native';
import { type BottomSheetHandle, KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVText } from '@/design-system/KVText';
import { Button, ListItem } from '@/design-system/ui-kit';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const DOMESTIC_BENEFIT_PACKAGE_LIST = [
  ['😎', '루마 버텍스 틴팅'],
  ['📸', '블랙박스 설치'],
  ['✨', 'PPF 필름 4종'],
  ['💎', '유리막 코팅'],
  ['🛞', '타이어 코팅'],
  ['💧', '전면 유리 발수 작업'],
] as const;

const NOTES = ['혜택은 변경 및 조율이 가능해요.', '지역 또는 중복 혜택 시 구성이 다를 수 있어요.'];

/** The free package that comes with a domestic car. It opens by itself, once for each chosen brand. */
export function DomesticCarBenefitBottomSheet() {
  const [isVisible, setIsVisible] = useState(true);
  const sheet = useRef<BottomSheetHandle>(null);
  const { gray500, info, 'info-bg': background, adjustScale, basePadding } = useResponsiveStyle();
  return (
    <KVBottomSheet
      ref={sheet}
      label="국산차 구매 혜택"
      type="base"
      visible={isVisible}
      canCloseBackdropPress
      hasBottomInsets="exact"
      onClose={() => setIsVisible(false)}
    >
      <View style={{ gap: adjustScale(20), padding: basePadding, paddingTop: adjustScale(32) }}>
        <View style={{ gap: adjustScale(4) }}>
          <KVText b2 weight="700" accessibilityRole="header">
            특별한 혜택이 도착했어요!
          </KVText>
          <KVText b5 color={gray500}>
            국산차 구매 시, 아래 신차패키지를 무료로 드려요
          </KVText>
        </View>
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: adjustScale(8) }}>
          {DOMESTIC_BENEFIT_PACKAGE_LIST.map(([emoji, text]) => (
            <KVText
              key={text}
              b5
              weight="600"
              color={info}
              containerStyle={{
                paddingHorizontal: adjustScale(12),
                paddingVertical: adjustScale(8),
                borderRadius: adjustScale(20),
                backgroundColor: background,
              }}
            >{`${emoji} ${text}`}</KVText>
          ))}
        </View>
        <View style={{ gap: adjustScale(2) }}>
          {NOTES.map((note) => (
            <ListItem key={note} text={note} size="dt1" weight="400" color="gray500" />
          ))}
        </View>
        <Button variant="solid-secondary" text="혜택받고 계속 진행" onPress={() => sheet.current?.close()} />
      </View>
    </KVBottomSheet>
  );
}
