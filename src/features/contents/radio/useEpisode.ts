import { useQuery } from '@tanstack/react-query';
import { useEffect, useMemo, useRef } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { usePlayer } from '@/design-system/usePlayer';
import { contentsQuery } from '../contentsQuery';
import { playEpisode, radioTracks } from './radioQueue';

/**
 * Keeps the page and the player on the same episode. When the page opens for another episode, the player plays that
 * one. When the player changes the episode, by itself or from the lock screen, the page shows the new one.
 */
export function useEpisode({ navigation, route }: Pick<ScreenProps<'ContentsDetailRadio'>, 'navigation' | 'route'>) {
  const id = Number(route.params.id);
  const { player, state } = usePlayer();
  const list = useQuery(contentsQuery.radio());
  // The reply is not used: the server counts by this request how often the episode is opened.
  useQuery(contentsQuery.detail(id));
  const episodes = list.data;
  const tracks = useMemo(() => (episodes ? radioTracks(episodes) : []), [episodes]);
  const index = tracks.findIndex((track) => track.id === String(id));
  /**
   * The id of the last episode that was the same on the page and in the player. Undefined until the page's episode has
   * been found in the list: until then the page does not follow the player, which may still play another one.
   */
  const syncedId = useRef<number>(undefined);

  useEffect(() => {
    if (index < 0 || syncedId.current === id) return;
    syncedId.current = id;
    if (player.queue[player.activeIndex ?? -1]?.id !== String(id)) playEpisode(tracks, String(id));
  }, [id, index, tracks, player]);

  const syncPage = useRef((_id: number) => {});
  syncPage.current = (newId) => {
    syncedId.current = newId;
    if (newId !== id) navigation.setParams({ id: newId });
  };
  useEffect(
    () =>
      player.on('track', ({ index: newIndex }) => {
        const track = player.queue[newIndex ?? -1];
        if (track && syncedId.current !== undefined) syncPage.current(Number(track.id));
      }),
    [player],
  );

  const playTrackAt = (trackIndex: number) => {
    const track = tracks[trackIndex];
    if (!track) return;
    syncPage.current(Number(track.id));
    playEpisode(tracks, track.id);
  };
  // A cached list may lack a new episode: only a list that has just loaded can tell that the episode does not exist.
  const needsNewerList = index < 0 && (list.isFetching || list.isError);
  return {
    list: {
      ...list,
      data: needsNewerList ? undefined : episodes,
      // The query's own `isLoadingError` is false if an older list is cached.
      isLoadingError: list.isError && !list.isFetching,
    },
    episode: episodes?.find(({ contents_id }) => contents_id === id),
    track: tracks[index],
    state,
    playPrevious: () => playTrackAt(index - 1),
    playNext: () => playTrackAt(index + 1),
    selectEpisode: (contentsId: number) => playTrackAt(tracks.findIndex((track) => track.id === String(contentsId))),
    /** Plays or pauses. If the queue is empty, it starts with the oldest episode. */
    togglePlayback: () => {
      if (player.queue.length === 0) playTrackAt(0);
      else if (state === 'playing') player.pause();
      else player.play();
    },
  };
}
