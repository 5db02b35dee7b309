import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KVBlur } from '@/design-system/KVBlur';
import { KVImage } from '@/design-system/KVImage';
import { useKVStyles } from '@/design-system/scaling';
import { Picture } from './Picture';

/** Pictures with at least this ratio of width to height fill the box. */
const WIDE = 1.2;
const BLUR = 4;

/** A picture in a wide box, with its size in design points. Tall and square pictures are whole, on a blurred copy. */
export function WholePicture({ uri, width, height }: { uri: string; width: number; height: number }) {
  const { adjustScale } = useKVStyles();
  const [measured, setMeasured] = useState<{ uri: string; ratio: number }>();
  const ratio = measured && measured.uri === uri ? measured.ratio : 0;
  const size = { width: adjustScale(width), height: adjustScale(height) };
  return (
    <View style={[size, { borderRadius: adjustScale(8), overflow: 'hidden' }]}>
      {ratio > 0 && ratio < WIDE && (
        <View style={StyleSheet.absoluteFill}>
          <KVImage uri={uri} {...size} blurRadius={BLUR} />
          <KVBlur blurAmount={BLUR} height={size.height} />
        </View>
      )}
      <Picture
        uri={uri}
        {...size}
        resizeMode={ratio < WIDE ? 'contain' : 'cover'}
        onLoad={({ source }) => setMeasured({ uri, ratio: source.width / source.height })}
      />
    </View>
  );
}
