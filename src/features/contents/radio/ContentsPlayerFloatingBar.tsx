import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { joinTexts } from '@/core/format';
import { push } from '@/core/navigation';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVImage } from '@/design-system/KVImage';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { usePlayer } from '@/design-system/usePlayer';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    bar: {
      position: 'absolute',
      left: adjustScale(16),
      right: adjustScale(16),
      flexDirection: 'row',
      alignItems: 'center',
      borderRadius: adjustScale(8),
      backgroundColor: 'rgba(17, 17, 17, 0.9)',
    },
    episode: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: adjustScale(12) },
    artwork: { borderRadius: adjustScale(7) },
    texts: { flex: 1, maxWidth: adjustScale(180) },
    toggle: { marginHorizontal: adjustScale(12) },
  }) as const;

/** The bar with the current episode, over the lists of contents. */
export function ContentsPlayerFloatingBar() {
  const { styles, adjustScale, white, gray400 } = useResponsiveStyle(createStyles);
  const { sendEvent } = useAnalytics();
  const { player, state, track } = usePlayer();
  const { bottom } = useSafeAreaInsets();
  if (!track) return null;
  const isPlayingOrBuffering = state === 'playing' || state === 'buffering';
  /** While the radio buffers, the button already shows "pause", but a tap still means "play". */
  const toggle = () => {
    if (state === 'playing') return player.pause();
    sendEvent('CONTENTS_MAIN_RADIO_FLOATING_BANNER_CLICK', { internal: { object_id: track.id } });
    return player.play();
  };
  return (
    <View style={[styles.bar, { bottom: Math.max(bottom, adjustScale(22)) }]}>
      <KVPressable
        accessibilityLabel={`${joinTexts(track.title, track.artist)} 열기`}
        onPress={() => push('ContentsDetailRadio', { id: Number(track.id) })}
        style={styles.episode}
      >
        <KVImage uri={track.artwork} width={adjustScale(70)} aspectRatio={1} style={styles.artwork} />
        <View style={styles.texts}>
          <KVText b4 color={white} numberOfLines={1}>
            {track.title}
          </KVText>
          <KVText dt1 color={gray400} numberOfLines={1}>
            {track.artist}
          </KVText>
        </View>
      </KVPressable>
      <View style={styles.toggle}>
        <KVIconButton
          icon={isPlayingOrBuffering ? 'icon-player-stop-48' : 'icon-player-play-48'}
          size={48}
          color={white}
          label={isPlayingOrBuffering ? '일시정지' : '재생'}
          onPress={toggle}
        />
      </View>
    </View>
  );
}
