import type { IconKey } from '@/design-system/assetRegistry';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useKVTheme } from '@/design-system/theme';

const TAGS: Record<'partner' | 'price' | 'location', { icon: IconKey; text: string; color?: string }> = {
  partner: { icon: 'icon-partnership-16', text: '카브린파트너', color: '#F43F5E' },
  price: { icon: 'icon-won-circle-line-16', text: '가장저렴한', color: '#F97316' },
  location: { icon: 'icon-location-pin-16', text: '가장가까운' },
};

/** The label of a partner, of the cheapest place or of the nearest one. */
export function ServiceTag({ type }: { type: keyof typeof TAGS }) {
  const { blue500 } = useKVTheme();
  const { icon, text, color = blue500 } = TAGS[type];
  return (
    <RowView gap={2}>
      <KVIcon icon={icon} size={16} />
      <KVText dt1 weight="600" color={color}>
        {text}
      </KVText>
    </RowView>
  );
}
