import { View } from 'react-native';
import { pictureUrl } from '@/core/pictureUrl';
import type { IconKey } from './assetRegistry';
import { KVIcon } from './KVIcon';
import { KVImage } from './KVImage';
import { useKVStyles } from './scaling';

type Props = {
  /** The insurer's `logoCopy`. */
  logo?: string;
  /** The insurers are still loading: the picture's place stays empty. */
  isLoading?: boolean;
  /** Stands for an insurer without a logo, and for one that has left the list. */
  icon?: IconKey;
  /** Edge in design points. */
  size?: number;
};

/** An insurer's logo, or a shield in its place. */
export function InsurerPicture({ logo, isLoading, icon = 'icon-insurance-24', size = 24 }: Props) {
  const edge = useKVStyles().adjustScale(size);
  if (isLoading) return <View style={{ width: edge, height: edge }} />;
  if (!logo) return <KVIcon icon={icon} size={size} />;
  return <KVImage uri={pictureUrl(logo)} width={edge} aspectRatio={1} resizeMode="contain" />;
}
