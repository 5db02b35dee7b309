import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import type { FilmViewComponent } from './film.types';

export const FilmView: FilmViewComponent = ({ uri, isPlaying, style }) => {
  const player = useVideoPlayer(uri, (made) => {
    made.loop = true;
    made.muted = true;
    // The user's music plays on.
    made.audioMixingMode = 'mixWithOthers';
  });
  useEffect(() => {
    if (isPlaying) player.play();
    else player.pause();
  }, [player, isPlaying]);
  return (
    <VideoView
      player={player}
      contentFit="cover"
      nativeControls={false}
      // Android's default surface does not scroll with the views over it.
      surfaceType="textureView"
      style={style}
    />
  );
};
