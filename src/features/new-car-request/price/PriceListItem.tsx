import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useKVTheme } from '@/design-system/theme';

export function PriceListItem({ label, price }: { label: string; price: string }) {
  const { gray500 } = useKVTheme();
  return (
    <RowView gap={12}>
      <KVText dt1 color={gray500}>
        {label}
      </KVText>
      <KVText b5 weight="700">
        {price}
      </KVText>
    </RowView>
  );
}
