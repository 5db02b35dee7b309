import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import type { BackgroundVideoComponent } from './backgroundVideo.types';
import { lifecycle } from './lifecycle';

export const BackgroundVideo: BackgroundVideoComponent = ({ uri, isPlaying, style }) => {
  const player = useVideoPlayer(uri, (newPlayer) => {
    newPlayer.loop = true;
    newPlayer.muted = true;
    // The user's music plays on.
    newPlayer.audioMixingMode = 'mixWithOthers';
    // Otherwise the phone would never lock itself while the page is open.
    newPlayer.keepScreenOnWhilePlaying = false;
  });
  useEffect(() => {
    if (!isPlaying) return player.pause();
    player.play();
    // The player stops with the app, and does not go on by itself when the user comes back.
    return lifecycle.on((state) => void (state === 'active' && player.play()));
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
