import { ScrollView, View } from 'react-native';
import { push } from '@/core/navigation';
import { openWhenReady } from '@/core/openWhenReady';
import type { ImageKey } from '@/design-system/assetRegistry';
import { KVButton } from '@/design-system/KVButton';
import { KVHighlightText } from '@/design-system/KVHighlightText';
import { KVImage } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { PermissionNotice } from '@/design-system/PermissionNotice';
import { RowView } from '@/design-system/RowView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVTheme } from '@/design-system/theme';
import { useKVPermissions } from '@/design-system/useKVPermissions';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { VehicleInspectRollingLogoImage } from '@/features/menu/shared';
import { passGates } from '@/gates/shortcuts/passGates';
import { ShortcutScreenList } from '@/gates/shortcuts/shortcutScreenList';
import { useVehicleInspectionData } from '../useVehicleInspectionData';

const ACCENT = '#33C5CA';

/** For each step: text, bold text, text, and a note below them. */
const GUIDE = [
  ['시작하기 전에 차량 통행이 없는\n', '안전한 곳에서 촬영', ' 해주세요.'],
  ['손상 및 파손된 외관 사진을\n', '부위별로 촬영', ' 해주세요.'],
  ['분석이 끝나면 ', '견적 리포트', '를 보내드려요.', '* 영업일 기준 최대 12시간 이내'],
] as const;

/** Each text with the part of it that is highlighted. */
const USE_CASES = [
  ['· 수리비 과다 청구 방지를 위한 공식가 확인', '수리비 과다 청구 방지'],
  ['· 주차 및 일상 운전의 사고 시 적정 수리비 확인', '주차 및 일상 운전'],
  ['· 접촉 사고 시 상대 차량의 수리비 판단', '접촉 사고'],
] as const;

const logoKeys = (firstNumber: number, lastNumber: number) =>
  Array.from({ length: lastNumber - firstNumber + 1 }, (_, index) => `brand-logo-${firstNumber + index}` as ImageKey);
const FIRST_ROW = logoKeys(0, 7);
const SECOND_ROW = logoKeys(8, 14);

const createStyles = ({ adjustScale, basePadding, windowWidth, white, gray900 }: StyleValues) => {
  /** Height of the picture, which is 375 × 1137. The headline and the card lie over its lower part. */
  const pictureHeight = (windowWidth * 1137) / 375;
  return {
    title: { position: 'absolute', top: adjustScale(32), left: basePadding },
    overlay: {
      position: 'absolute',
      top: pictureHeight * 0.36,
      left: basePadding,
      right: basePadding,
      gap: adjustScale(32),
    },
    headline: { alignItems: 'center', gap: adjustScale(4) },
    card: {
      borderRadius: adjustScale(16),
      paddingVertical: adjustScale(28),
      gap: adjustScale(28),
      overflow: 'hidden',
      backgroundColor: white,
    },
    cardSection: { alignItems: 'center', gap: adjustScale(8), paddingHorizontal: adjustScale(16) },
    useCases: {
      alignSelf: 'stretch',
      gap: adjustScale(8),
      padding: adjustScale(16),
      borderRadius: adjustScale(8),
      backgroundColor: gray900,
    },
    logos: { gap: adjustScale(4) },
    guide: { padding: basePadding, paddingVertical: adjustScale(40), gap: adjustScale(32) },
    step: { gap: adjustScale(16) },
    stepText: { alignItems: 'flex-start' },
    stepWords: { flex: 1, gap: adjustScale(4) },
  } as const;
};

function Hero() {
  const { styles, windowWidth, gray900, white, adjustScale } = useResponsiveStyle(createStyles);
  const highlightProps = { weight: '400', color: white, highlightColor: ACCENT, highlightWeight: '700' } as const;
  return (
    <View>
      <KVImage img="vehicle-inspect-main" width={windowWidth} aspectRatio={375 / 1137} />
      <KVImage
        img="vehicle-inspect-title"
        width={adjustScale(192)}
        aspectRatio={96 / 29}
        containerStyle={styles.title}
      />
      <View style={styles.overlay}>
        <View style={styles.headline}>
          <KVText b4 weight="400" color={white}>
            손상된 차량 사진을 업로드하면
          </KVText>
          <KVHighlightText
            b4
            {...highlightProps}
            text="45억 장의 파손 데이터를 기반으로"
            highlightText="45억 장의 파손 데이터"
          />
          <KVHighlightText b4 {...highlightProps} text="외관 수리 견적을 무료로 제공해 드려요" highlightText="무료" />
        </View>
        <View style={styles.card}>
          <View style={styles.cardSection}>
            <KVText b2 weight="700" accessibilityRole="header">
              이럴 때 필요해요
            </KVText>
            <View style={styles.useCases}>
              {USE_CASES.map(([text, highlightText]) => (
                <KVHighlightText key={text} b5 {...highlightProps} text={text} highlightText={highlightText} />
              ))}
            </View>
          </View>
          <View style={styles.cardSection}>
            <KVText b2 weight="700" accessibilityRole="header">
              서비스 가능 차량
            </KVText>
            <KVHighlightText
              b5
              weight="400"
              text="수입차 브랜드를 대상으로 견적을 제공해요"
              highlightText="수입차"
              highlightColor={gray900}
              highlightWeight="700"
            />
            <KVText b5 weight="400">
              정식 런칭 시 브랜드가 늘어날 예정이에요.
            </KVText>
          </View>
          <View style={styles.logos}>
            <VehicleInspectRollingLogoImage logoImageList={FIRST_ROW} />
            <VehicleInspectRollingLogoImage logoImageList={SECOND_ROW} isReverse />
          </View>
        </View>
      </View>
    </View>
  );
}

function Guide() {
  const { styles, gray400, gray500, adjustScale } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.guide}>
      <View>
        <KVText b5 weight="600" color={gray500}>
          AI 수리견적
        </KVText>
        <KVText dp1 weight="700" accessibilityRole="header">
          이용 방법
        </KVText>
      </View>
      {GUIDE.map(([lead, bold, tail, note], index) => (
        <View key={bold} style={styles.step}>
          <KVImage img={`vehicle-inspect-guide-${index + 1}` as ImageKey} fullWidth aspectRatio={279 / 130} />
          <RowView gap={12} justifyContent="flex-start" style={styles.stepText}>
            <KVImage
              img={`vehicle-inspect-guide-no-${index + 1}` as ImageKey}
              width={adjustScale(24)}
              aspectRatio={1}
            />
            <View style={styles.stepWords}>
              <KVText b4 weight="400">
                {lead}
                <KVText b4 weight="700">
                  {bold}
                </KVText>
                {tail}
              </KVText>
              {!!note && (
                <KVText dt1 color={gray400}>
                  {note}
                </KVText>
              )}
            </View>
          </RowView>
        </View>
      ))}
    </View>
  );
}

/** Explains what the estimate is for, which cars it covers and how it works. */
export default function VehicleInspectMainScreen() {
  const { histories } = useVehicleInspectionData();
  const { gray700 } = useKVTheme();
  const permissionPrompts = useKVPermissions();
  const halfWidth = { flex: 1 };
  const isLoading = !histories.data && !histories.isLoadingError;
  /**
   * First asks for the camera and the album: the page for closing an account opens this screen without that question.
   */
  const startEstimate = (): Promise<unknown> =>
    openWhenReady(async (isWanted) => {
      const { AiInspection } = ShortcutScreenList;
      if (AiInspection && (await passGates(AiInspection, isWanted, permissionPrompts, startEstimate)))
        push('VehicleInspectInputCarInfo');
    });
  return (
    <SubScreenView>
      <ScrollView>
        <Hero />
        <Guide />
      </ScrollView>
      <RowView>
        {/* The place of the other button: it must not come under a finger that is about to press the green one. */}
        {isLoading && <View style={halfWidth} />}
        {!!histories.data?.length && (
          <KVButton
            text="검진 내역 확인하기"
            color={gray700}
            containerStyle={halfWidth}
            onPress={() => push('VehicleInspectHistory')}
          />
        )}
        <KVButton text="무료 견적 신청하기" containerStyle={halfWidth} onPress={startEstimate} />
      </RowView>
      <PermissionNotice {...permissionPrompts} />
    </SubScreenView>
  );
}
