import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KVImage } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { touchThrough } from '@/design-system/touchThrough';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = Omit<ComponentProps<typeof KVImage>, 'onError' | 'img' | 'uri'> & { uri?: string | null };

/** A content's picture. While it loads the area is grey; if there is none or it fails, a text says so. */
export function Picture({ uri, style, onLoad, ...image }: Props) {
  const { adjustScale, gray100, gray500 } = useResponsiveStyle();
  const [loadResult, setLoadResult] = useState<{ uri: string; hasLoaded: boolean }>();
  /** Undefined while the picture loads. */
  const hasLoaded = loadResult?.uri === uri ? loadResult?.hasLoaded : undefined;
  const notice = uri ? hasLoaded === false && '사진을 불러오지 못했어요' : '사진이 없어요';
  return (
    <View>
      <KVImage
        {...image}
        uri={uri || undefined}
        onLoad={(event) => {
          if (uri) setLoadResult({ uri, hasLoaded: true });
          onLoad?.(event);
        }}
        onError={() => uri && setLoadResult({ uri, hasLoaded: false })}
        style={[!hasLoaded && { backgroundColor: gray100 }, style]}
      />
      {notice && (
        <View style={[StyleSheet.absoluteFill, touchThrough, { justifyContent: 'center', padding: adjustScale(12) }]}>
          <KVText dt2 weight="400" color={gray500} textAlign="center">
            {notice}
          </KVText>
        </View>
      )}
    </View>
  );
}
