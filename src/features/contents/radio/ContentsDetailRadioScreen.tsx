import { ScrollView, View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { KVText } from '@/design-system/KVText';
import { QueryView } from '@/design-system/QueryView';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { Picture } from '../cards/Picture';
import { ContentsPlayerInfoBottomSheet, useClosedHeight } from '../places/ContentsPlayerInfoBottomSheet';
import { ContentsPlayerPlaylistBottomSheet } from './ContentsPlayerPlaylistBottomSheet';
import { ContentsRadioHeader } from './ContentsRadioHeader';
import { EpisodeProgress } from './EpisodeProgress';
import { PlayerControls } from './PlayerControls';
import { Playlist } from './Playlist';
import { useEpisode } from './useEpisode';

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    texts: { paddingLeft: basePadding, paddingRight: adjustScale(11), paddingVertical: adjustScale(16) },
    controls: { gap: adjustScale(16), paddingHorizontal: basePadding, paddingBottom: adjustScale(16) },
  }) as const;

export default function ContentsDetailRadioScreen({ navigation, route }: ScreenProps<'ContentsDetailRadio'>) {
  const { styles, gray50, gray500 } = useResponsiveStyle(createStyles);
  const { list, episode, track, state, ...controls } = useEpisode({ navigation, route });
  const playlist = useBottomSheet();
  const places = episode?.contents_info_list ?? [];
  /** A first place without an id means that the episode visits none. */
  const hasPlaces = !['', '0'].includes(String(places[0]?.info_id ?? ''));
  const closedHeight = useClosedHeight();

  const selectEpisode = (contentsId: number) => {
    playlist.slideOut();
    controls.selectEpisode(contentsId);
  };
  return (
    <View style={{ flex: 1, overflow: 'hidden', backgroundColor: gray50 }}>
      <ContentsRadioHeader navigation={navigation} />
      <QueryView query={list} errorSubject="에피소드를">
        {(episodes) =>
          track ? (
            <ScrollView bounces={false} contentContainerStyle={{ paddingBottom: closedHeight }}>
              <Picture uri={track.artwork} fullWidth aspectRatio={1} />
              <View style={styles.texts}>
                <KVText accessibilityRole="header">{track.title}</KVText>
                <KVText b5 color={gray500} numberOfLines={1}>
                  {track.artist}
                </KVText>
              </View>
              <View style={styles.controls}>
                <EpisodeProgress trackId={track.id} isCovered={playlist.sheet.visible} />
                <PlayerControls
                  isPlaying={state === 'playing'}
                  onToggle={controls.togglePlayback}
                  onPrevious={controls.playPrevious}
                  onNext={controls.playNext}
                  onPlaylist={playlist.openSheet}
                />
              </View>
              {/* `onExpand` is a tap on the sheet's handle, which closes this sheet. */}
              <ContentsPlayerPlaylistBottomSheet {...playlist.sheet} onExpand={playlist.slideOut}>
                <Playlist episodes={episodes} onSelect={selectEpisode} />
              </ContentsPlayerPlaylistBottomSheet>
            </ScrollView>
          ) : (
            <KVEmptyContents emptyTitle="찾을 수 없는 에피소드예요" />
          )
        }
      </QueryView>
      {hasPlaces && <ContentsPlayerInfoBottomSheet data={places} />}
    </View>
  );
}
