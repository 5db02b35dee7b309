import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useKVTheme } from '@/design-system/theme';

/** A title and its value: a text, or an amount in won. */
export type NewCarLabelItem<Desc = string> = { title: string; desc?: Desc };

/** A property of a car. Without a value it draws nothing. */
export function NewCarImmediatelyLabel({ title, desc }: NewCarLabelItem) {
  const { gray400, gray600 } = useKVTheme();
  if (!desc) return null;
  return (
    <RowView justifyContent="flex-start" alignItems="flex-start" gap={12}>
      <KVText b5 color={gray400}>
        {title}
      </KVText>
      <KVText b5 color={gray600} containerStyle={{ flex: 1 }}>
        {desc}
      </KVText>
    </RowView>
  );
}
