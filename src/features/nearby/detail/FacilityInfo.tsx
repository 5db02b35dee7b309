import { ScrollView, View } from 'react-native';
import type { IconKey } from '@/design-system/assetRegistry';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { Section } from './Section';

/** By the facility's name. `text` is shown in place of that name. */
const FACILITIES: Partial<Record<string, { icon: IconKey; text?: string }>> = {
  무료주차: { icon: 'icon-free-parking-24' },
  출입제한: { icon: 'icon-limit-24' },
  경정비: { icon: 'icon-maintenance-24' },
  편의점: { icon: 'icon-convenience-store-24' },
  세차: { icon: 'icon-car-wash-lin-24', text: '세차장' },
  자동세차: { icon: 'icon-car-wash-lin-24' },
  손세차: { icon: 'icon-car-wash-lin-24' },
  셀프세차: { icon: 'icon-car-wash-lin-24' },
  // In the data of fuel stations this means a self-service car wash, not self-service pumps.
  셀프: { icon: 'icon-car-wash-lin-24', text: '셀프세차' },
};

export function FacilityInfo({ facilityTag }: { facilityTag: string[] }) {
  const { gray50, adjustScale, fullBorderRadius } = useResponsiveStyle();
  return (
    <Section title="부가 시설정보">
      <ScrollView
        horizontal
        scrollsToTop={false}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={{ gap: adjustScale(24) }}
      >
        {facilityTag.map((label) => (
          <View key={label} style={{ alignItems: 'center', gap: adjustScale(4) }}>
            <KVIcon
              icon={FACILITIES[label]?.icon}
              containerStyle={{ padding: adjustScale(12), borderRadius: fullBorderRadius, backgroundColor: gray50 }}
            />
            <KVText b5>{FACILITIES[label]?.text ?? label}</KVText>
          </View>
        ))}
      </ScrollView>
    </Section>
  );
}
