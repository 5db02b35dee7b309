import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { BackgroundVideoComponent } from './backgroundVideo.types';

export const BackgroundVideo: BackgroundVideoComponent = ({ uri, isPlaying, style }) => {
  const videoRef = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    // A browser may refuse to play, to save data or power. The video's first picture then stays.
    if (isPlaying) videoRef.current?.play().catch(() => {});
    else videoRef.current?.pause();
  }, [isPlaying]);
  return (
    <View style={style}>
      <video
        ref={videoRef}
        src={uri}
        loop
        muted
        playsInline
        aria-hidden
        style={{ width: '100%', height: '100%', objectFit: 'cover' }}
      />
    </View>
  );
};
