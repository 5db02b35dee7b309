import { StyleSheet, View } from 'react-native';
import { useIsOnTop } from '@/core/useScreenStatus';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { ANIMATION_TOP_TAB_HEIGHT } from '@/design-system/ui-kit';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { BackgroundVideo } from '@/platform/backgroundVideo';
import { GrenadierSummaryTitle } from '../GrenadierSummaryTitle';
import { exhibitionFile } from '../media';

const createStyles = ({ adjustScale, basePadding, white }: StyleValues) => {
  const tabsHeight = adjustScale(ANIMATION_TOP_TAB_HEIGHT);
  return {
    // The film begins behind the transparent tabs.
    hero: { height: adjustScale(600), marginTop: -tabsHeight, paddingTop: tabsHeight, backgroundColor: '#1F2B2A' },
    title: { paddingHorizontal: basePadding, paddingTop: adjustScale(16) },
    button: {
      marginTop: adjustScale(295),
      marginHorizontal: basePadding,
      alignItems: 'center',
      paddingVertical: adjustScale(14),
      borderWidth: 1,
      borderRadius: adjustScale(8),
      borderColor: white,
    },
  } as const;
};

type Props = { isInSight: boolean; onPress: () => unknown };

/** A film of the car, with a button that books a test drive. */
export function GrenadierSummaryVideo({ isInSight, onPress }: Props) {
  const { styles, white } = useResponsiveStyle(createStyles);
  const isOnTop = useIsOnTop();
  return (
    <View style={styles.hero}>
      <BackgroundVideo
        uri={exhibitionFile('main-video.mp4')}
        isPlaying={isOnTop && isInSight}
        style={StyleSheet.absoluteFill}
      />
      <GrenadierSummaryTitle title={'GRENADIER\nSTATION WAGON'} titleColor={white} containerStyle={styles.title} />
      <KVPressable onPress={onPress} style={styles.button}>
        <KVText b4 weight="700" color={white}>
          시승 신청하기
        </KVText>
      </KVPressable>
    </View>
  );
}
