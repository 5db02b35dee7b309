import { StyleSheet, View } from 'react-native';
import { KVHighlightText } from '@/design-system/KVHighlightText';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { OverlayWindow } from '@/design-system/overlay/OverlayWindow';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { INSURANCE_GUIDE_EXAMPLE_LIST } from '../insurers';

const createStyles = ({ adjustScale, basePadding, green50 }: StyleValues) =>
  ({
    backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.8)' },
    content: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: adjustScale(24),
      padding: basePadding,
      pointerEvents: 'none',
    },
    close: { position: 'absolute', left: 0, right: 0, bottom: 0, height: adjustScale(80) },
    texts: { alignItems: 'center', gap: adjustScale(8) },
    examples: { alignItems: 'center', gap: adjustScale(8) },
    pill: {
      width: adjustScale(200),
      alignItems: 'center',
      borderRadius: adjustScale(20),
      paddingVertical: adjustScale(8),
      backgroundColor: green50,
    },
  }) as const;

/** Explains the consultant's service. It lies over the form, and a tap anywhere closes it. */
export function CustomInsuranceTutorial({ isOpen, onClose }: { isOpen: boolean; onClose: () => unknown }) {
  const { styles, adjustScale, gray200, green400, green600, white } = useResponsiveStyle(createStyles);
  if (!isOpen) return null;
  return (
    <OverlayWindow onBack={onClose} label="맞춤 보험이란?">
      {/* Hidden from screen readers: as one button, it would hide the texts. They get a button below the texts. */}
      <KVPressable
        aria-hidden
        focusable={false}
        pressedOpacity={1}
        onPress={onClose}
        style={[StyleSheet.absoluteFill, styles.backdrop]}
      />
      <View style={styles.content}>
        <KVHighlightText
          dp1
          weight="700"
          color={white}
          text="맞춤 보험이란?"
          highlightText="맞춤 보험"
          highlightColor={green400}
        />
        <View style={styles.texts}>
          <KVText b4 weight="400" color={gray200} textAlign="center">
            {'간단한 정보를 입력하면 전문 상담원이\n보험사별 혜택을 비교하여 설명 드려요!'}
          </KVText>
          <KVText b4 weight="700" color={gray200} textAlign="center">
            특히, 할인 폭이 큰 특약 정보를 알려드려요!
          </KVText>
        </View>
        <View style={styles.examples}>
          <KVText b5 color={gray200}>
            예시
          </KVText>
          {INSURANCE_GUIDE_EXAMPLE_LIST.map((example) => (
            <View key={example} style={styles.pill}>
              <KVText dt1 weight="600" color={green600}>
                {example}
              </KVText>
            </View>
          ))}
          <KVImage img="image-insurance-tutorial-more" width={adjustScale(6)} aspectRatio={0.2} />
        </View>
        {/* The asterisks stand for the rate that the consultant tells. */}
        <KVHighlightText b4 color={gray200} text="총 할인율은 **%" highlightText="**" highlightColor={green400} />
      </View>
      <KVPressable accessibilityLabel="닫기" onPress={onClose} style={styles.close} />
    </OverlayWindow>
  );
}
