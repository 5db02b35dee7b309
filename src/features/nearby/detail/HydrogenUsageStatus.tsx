import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useKVTheme } from '@/design-system/theme';
import { Section } from './Section';

/** The price of hydrogen. `price` has its commas already. */
export function HydrogenUsageStatus({ price }: { price: string }) {
  const { gray500, green600 } = useKVTheme();
  return (
    <Section
      title="이용 현황"
      rightComponent={
        <KVText dt1 weight="400" color={gray500}>
          (원/kg)
        </KVText>
      }
    >
      <RowView>
        <KVText b4>충전요금</KVText>
        <KVText b4>
          <KVText b4 color={green600}>
            {price}
          </KVText>
          원
        </KVText>
      </RowView>
    </Section>
  );
}
