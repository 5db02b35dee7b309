import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { KVIconButton } from '@/design-system/KVIconButton';
import { touchThrough } from '@/design-system/touchThrough';
import { useSetStatusBar } from '@/design-system/ui-kit/useSetStatusBar';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { PageDots } from './PageDots';
import { PicturePages } from './PicturePages';

const createStyles = ({ adjustScale, basePadding, gray700, black }: StyleValues) =>
  ({
    screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: black },
    dots: { position: 'absolute', bottom: adjustScale(32), maxWidth: '100%' },
    arrows: {
      position: 'absolute',
      left: 0,
      right: 0,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingHorizontal: basePadding,
    },
    arrow: { padding: adjustScale(4), borderRadius: 100, opacity: 0.7, backgroundColor: gray700 },
  }) as const;

/** The photos of a place on the whole screen. */
export default function ContentsRadioInfoSlideScreen({ route }: ScreenProps<'ContentsRadioInfoSlide'>) {
  const { data = [], idx = 0 } = route.params ?? {};
  const { styles, white } = useResponsiveStyle(createStyles);
  useSetStatusBar('light-content');
  const renderArrow = (icon: 'icon-chevron-left-24' | 'icon-chevron-right-24', label: string, onPress: () => void) => (
    <View style={styles.arrow}>
      <KVIconButton icon={icon} label={label} color={white} onPress={onPress} />
    </View>
  );
  return (
    <View style={styles.screen}>
      <PicturePages pictures={data.map(({ info_img }, index) => ({ key: index, uri: info_img }))} initialIndex={idx}>
        {({ index, scrollToPage }) => (
          <>
            <View style={[styles.arrows, touchThrough]}>
              {/* The empty view keeps the other arrow on the right. */}
              {index > 0 ? renderArrow('icon-chevron-left-24', '이전 사진', () => scrollToPage(index - 1)) : <View />}
              {index < data.length - 1 &&
                renderArrow('icon-chevron-right-24', '다음 사진', () => scrollToPage(index + 1))}
            </View>
            <View style={styles.dots}>
              <PageDots count={data.length} index={index} onPress={scrollToPage} />
            </View>
          </>
        )}
      </PicturePages>
    </View>
  );
}
