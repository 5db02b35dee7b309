import { memo, useCallback, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { KVImage, preloadPictures } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { exhibitionFile } from '../media';
import { FRAME_COUNT } from './turn';
import { useTurn } from './useTurn';

const framesOf = (colour: string) =>
  Array.from({ length: FRAME_COUNT }, (_, index) => exhibitionFile(`car-${colour}-${index + 1}.jpg`));
/** For each colour, the pictures of a full turn of the car. */
const FRAMES = { white: framesOf('white'), black: framesOf('black') };

const createStyles = ({ adjustScale, basePadding, windowWidth }: StyleValues) =>
  ({
    // The browser handles vertical moves only; sideways ones turn the car.
    viewer: { width: windowWidth, height: adjustScale(400), touchAction: 'pan-y', userSelect: 'none' },
    label: { position: 'absolute', left: basePadding, bottom: adjustScale(26), pointerEvents: 'none' },
    icon: { width: adjustScale(40), height: adjustScale(28) },
  }) as const;

type FrameProps = { uri: string; isFirst: boolean; isShown: boolean; onLoadEnd: () => void };

const Frame = memo(function Frame({ uri, isFirst, isShown, onLoadEnd }: FrameProps) {
  return (
    <KVImage
      uri={uri}
      cachePolicy="memory-disk"
      priority="low"
      onLoadEnd={onLoadEnd}
      transition={isFirst ? 300 : 0}
      // Without this a mouse would drag the picture itself.
      containerStyle={[StyleSheet.absoluteFill, { opacity: isShown ? 1 : 0, pointerEvents: 'none' }]}
      style={StyleSheet.absoluteFill}
    />
  );
});

/** The pictures lie on top of each other; only the one for the car's angle is visible. */
function TurnableCar({ colour }: { colour: keyof typeof FRAMES }) {
  const { styles } = useResponsiveStyle(createStyles);
  const { frame, handlers } = useTurn();
  const loadedCount = useRef(0);
  // On a slow line, 18 pictures take a minute: those of the other colour wait until the car can be turned.
  const countLoaded = useCallback(() => {
    loadedCount.current += 1;
    if (loadedCount.current === FRAME_COUNT) preloadPictures(FRAMES[colour === 'white' ? 'black' : 'white']);
  }, [colour]);
  return (
    <View {...handlers} style={styles.viewer}>
      {FRAMES[colour].map((uri, index) => (
        <Frame key={uri} uri={uri} isFirst={index === 0} isShown={index === frame} onLoadEnd={countLoaded} />
      ))}
      <RowView gap={8} style={styles.label}>
        <KVImage img="grenadier-360" style={styles.icon} />
        <KVText b5 weight="600">
          360°
        </KVText>
      </RowView>
    </View>
  );
}

/** The car from all sides, in the selected colour. */
export function Image360Viewer({ selectedColor }: { selectedColor: string }) {
  const colour = /white/i.test(selectedColor) ? 'white' : 'black';
  return <TurnableCar key={colour} colour={colour} />;
}
