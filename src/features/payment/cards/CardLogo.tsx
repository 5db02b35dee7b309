import { assetRegistry } from '@/design-system/assetRegistry';
import { KVImage } from '@/design-system/KVImage';
import { useKVStyles } from '@/design-system/scaling';

/** The logo of the card's issuer; a plain card until it has loaded or if there is none. `size`: in design points. */
export const CardLogo = ({ uri, size }: { uri?: string | null; size: number }) => (
  <KVImage
    uri={uri}
    placeholder={assetRegistry.icon['icon-credit-card-default-32']}
    placeholderContentFit="contain"
    width={useKVStyles().adjustScale(size)}
    aspectRatio={1}
    resizeMode="contain"
  />
);
