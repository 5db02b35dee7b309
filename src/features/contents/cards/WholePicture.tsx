import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KVBlur } from '@/design-system/KVBlur';
import { KVImage } from '@/design-system/KVImage';
import { useKVStyles } from '@/design-system/scaling';
import { Picture } from './Picture';

/** Pictures with at least this ratio of width to height fill the box and are cropped. */
const MIN_FILL_RATIO = 1.2;
const BLUR = 4;

/**
 * A picture in a wide box, whose size is given in design points. Tall and square pictures are not cropped, and a
 * blurred copy fills the space beside them.
 */
export function WholePicture({ uri, width, height }: { uri?: string | null; width: number; height: number }) {
  const { adjustScale } = useKVStyles();
  const [measurement, setMeasurement] = useState<{ uri: string; ratio: number }>();
  const ratio = measurement?.uri === uri ? (measurement?.ratio ?? 0) : 0;
  const size = { width: adjustScale(width), height: adjustScale(height) };
  return (
    <View style={[size, { borderRadius: adjustScale(8), overflow: 'hidden' }]}>
      {ratio > 0 && ratio < MIN_FILL_RATIO && (
        <View collapsable={false} style={StyleSheet.absoluteFill}>
          <KVImage uri={uri} {...size} blurRadius={BLUR} />
          <KVBlur blurAmount={BLUR} height={size.height} />
        </View>
      )}
      <Picture
        uri={uri}
        {...size}
        resizeMode={ratio < MIN_FILL_RATIO ? 'contain' : 'cover'}
        onLoad={({ source }) => uri && setMeasurement({ uri, ratio: source.width / source.height })}
      />
    </View>
  );
}
