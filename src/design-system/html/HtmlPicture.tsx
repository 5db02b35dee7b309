import { useState } from 'react';
import { KVImage } from '../KVImage';

/** A picture as wide as the text. */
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
