import { useRef } from 'react';
import { View } from 'react-native';
import type { ImageKey } from '@/design-system/assetRegistry';
import { type BottomSheetHandle, KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { CardType } from '../cards/paymentApi';

type Props = {
  visible: boolean;
  /** Called when the sheet has slid out: the caller then sets `visible` to false. */
  onClose: () => void;
  onPress: (cardType: CardType) => void;
};

const CHOICES: { cardType: CardType; img: ImageKey; title: string; subtitle: string }[] = [
  { cardType: 'CC', img: 'img-credit-card-personal', title: '네, 있어요', subtitle: '법인 개인카드' },
  { cardType: 'CCP', img: 'img-credit-card-shared', title: '아니요, 없어요', subtitle: '법인 공용카드' },
];

const createStyles = ({ adjustScale, basePadding, gray200 }: StyleValues) =>
  ({
    header: { padding: basePadding, paddingTop: adjustScale(28) },
    choices: { paddingHorizontal: basePadding, gap: adjustScale(12) },
    choice: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(16),
      padding: adjustScale(16),
      borderWidth: 1,
      borderRadius: adjustScale(12),
      borderColor: gray200,
    },
    picture: adjustScale(72),
  }) as const;

/** Asks which type of company card the user registers. */
export function CardTypeBottomSheet({ visible, onClose, onPress }: Props) {
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  const sheet = useRef<BottomSheetHandle>(null);
  return (
    <KVBottomSheet ref={sheet} label="법인카드 종류" visible={visible} type="base" hasCloseButton onClose={onClose}>
      <RowView style={styles.header}>
        <KVText b2 weight="700" accessibilityRole="header">
          법인카드에 내 이름이 있나요?
        </KVText>
        <KVIconButton icon="icon-close-small-24" label="닫기" onPress={() => sheet.current?.close()} />
      </RowView>
      <View style={styles.choices}>
        {CHOICES.map(({ cardType, img, title, subtitle }) => (
          <KVPressable
            key={cardType}
            onPress={() => {
              onPress(cardType);
              sheet.current?.close();
            }}
            style={styles.choice}
          >
            <KVImage img={img} width={styles.picture} aspectRatio={120 / 78} />
            <View>
              <KVText b4 weight="700">
                {title}
              </KVText>
              <KVText b5 color={gray500}>
                {subtitle}
              </KVText>
            </View>
          </KVPressable>
        ))}
      </View>
    </KVBottomSheet>
  );
}
