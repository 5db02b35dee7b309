import { useState } from 'react';
import { KVImage } from '../KVImage';

/** As wide as the text and as high as the picture asks. */
export function HtmlPicture({ uri, name }: { uri: string; name: string }) {
  const [aspectRatio, setAspectRatio] = useState(2);
  return (
    <KVImage
      accessible={!!name}
      accessibilityLabel={name}
      uri={uri}
      fullWidth
      aspectRatio={aspectRatio}
      onLoad={({ source: { width, height } }) => height > 0 && setAspectRatio(width / height)}
    />
  );
}
