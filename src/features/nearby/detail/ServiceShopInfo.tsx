import type { IconKey } from '@/design-system/assetRegistry';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { Section } from './Section';

const InfoRow = ({ icon, text }: { icon: IconKey; text: string }) => (
  <RowView gap={8}>
    <KVIcon icon={icon} size={16} />
    <KVText b4 numberOfLines={2} containerStyle={{ flex: 1 }}>
      {text}
    </KVText>
  </RowView>
);

type Props = { address: string; contact?: string; operatingTime?: string };

export const ServiceShopInfo = ({ address, contact, operatingTime }: Props) => (
  <Section title="업체 정보">
    <InfoRow icon="icon-location-pin-filled-16" text={address} />
    {!!operatingTime && <InfoRow icon="icon-clock-filled-16" text={operatingTime} />}
    {!!contact && <InfoRow icon="icon-phone-filled-16" text={contact} />}
  </Section>
);
