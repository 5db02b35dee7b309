import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { matchingQueryOption } from '@/api/queries/matching';
import { addCommas } from '@/core/format';
import { KVHighlightText } from '@/design-system/KVHighlightText';
import { KVIcon } from '@/design-system/KVIcon';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { LoadErrorLine } from '@/design-system/LoadError';
import { RowView } from '@/design-system/RowView';
import { RoundTag } from '@/design-system/ui-kit';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useShortcutNavigation } from '@/gates/shortcuts/useShortcutNavigation';

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    section: { marginTop: adjustScale(20), marginBottom: adjustScale(84) },
    intro: {
      alignItems: 'center',
      gap: adjustScale(16),
      paddingTop: adjustScale(40),
      paddingBottom: adjustScale(104),
    },
    // The box hangs over the lower edge of the black area. The section's bottom margin leaves room for it.
    box: {
      position: 'absolute',
      bottom: adjustScale(-64),
      alignSelf: 'center',
      width: adjustScale(320),
      padding: adjustScale(16),
      gap: adjustScale(12),
      borderWidth: 1,
      borderRadius: adjustScale(12),
    },
    button: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: adjustScale(4),
      minHeight: adjustScale(48),
      borderRadius: adjustScale(24),
    },
    peopleImage: { width: adjustScale(134), height: adjustScale(52) },
    quotesImageSize: adjustScale(50),
  }) as const;

/** A blank that keeps the line's height while the number loads. */
const NO_NUMBER = '\u00A0';

/** The number of quotes that dealers have given so far. */
function SuggestionCount() {
  const { data, isLoadingError, refetch } = useQuery(matchingQueryOption.getSuggestionCount());
  if (isLoadingError) return <LoadErrorLine errorSubject="견적 수를" onRetry={refetch} />;
  return (
    <RowView justifyContent="flex-start" gap={8}>
      <KVText b2 weight="700">
        {data ? `${addCommas(data.payload.total)}건` : NO_NUMBER}
      </KVText>
      <RoundTag>총 누적 견적</RoundTag>
    </RowView>
  );
}

/** The entry to quotes for imported cars. */
export function MainMatchingSection() {
  const { styles, black, white, gray100, gray500 } = useResponsiveStyle(createStyles);
  const { navigateByScreenTypes } = useShortcutNavigation();
  const { sendEvent } = useAnalytics();
  const openQuoteRequest = () => {
    const result = navigateByScreenTypes('NewCarChoiceBrandInMatching', 'screen', {
      requestType: 'matching',
      consultingType: 'MATCHING',
    });
    sendEvent('HOME_MATCHING_CLICK', { mixpanel: { eventParams: { entryPoint_page: 'quoteRequest' } } });
    sendEvent('QUOTE_REQUEST_CLICK');
    return result;
  };
  return (
    <View style={styles.section}>
      <View style={[styles.intro, { backgroundColor: black }]}>
        <KVImage img="matching-1" {...styles.peopleImage} />
        <KVHighlightText
          b2
          weight="700"
          color={white}
          textAlign="center"
          text={'카브린이 검증한\n우수 딜러와 함께 하세요!'}
          highlightText="카브린"
        />
      </View>
      <View style={[styles.box, { backgroundColor: white, borderColor: gray100 }]}>
        <RowView justifyContent="flex-start" gap={12}>
          <KVImage img="matching-2" width={styles.quotesImageSize} height={styles.quotesImageSize} />
          <View style={{ flex: 1 }}>
            <SuggestionCount />
            <KVText dt1 color={gray500}>
              많은 분들이 무료 견적과 혜택을 받았어요!
            </KVText>
          </View>
        </RowView>
        <KVPressable onPress={openQuoteRequest} style={[styles.button, { backgroundColor: black }]}>
          <KVText b4 weight="700" color={white}>
            수입차 견적 비교하기
          </KVText>
          <KVIcon icon="Arrow_Right_MD" color={white} />
        </KVPressable>
      </View>
    </View>
  );
}
