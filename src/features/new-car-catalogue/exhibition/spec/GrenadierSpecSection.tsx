import { memo, useState } from 'react';
import { View } from 'react-native';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { GrenadierSummaryTitle } from '../GrenadierSummaryTitle';
import { IGText, NAVY } from '../IGText';
import { useFirstTouch } from '../useFirstTouch';
import {
  type Fuel,
  GRENADIER_DIMENSIONS_AND_CAPABILITY_SPECS_LIST,
  GRENADIER_PERFORMANCE_TAB_LIST,
  GRENADIER_UTILITY_LIST,
  type GrenadierSpecRow,
  type GrenadierUtilityGroup,
  PERFORMANCE,
} from './specs';

const createStyles = ({ adjustScale, basePadding, gray100 }: StyleValues) =>
  ({
    blocks: { paddingHorizontal: basePadding, paddingTop: adjustScale(32), gap: adjustScale(64) },
    title: { paddingBottom: adjustScale(16) },
    row: { borderBottomWidth: 1, paddingVertical: adjustScale(4), borderBottomColor: gray100 },
    fuels: { paddingBottom: adjustScale(8) },
    group: { gap: adjustScale(8), paddingVertical: adjustScale(16) },
  }) as const;

function GrenadierSpecRowItem({ title, spec }: GrenadierSpecRow) {
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  return (
    <RowView gap={12} style={styles.row}>
      <KVText b4 weight="400" color={gray500} containerStyle={{ flexShrink: 1 }}>
        {title}
      </KVText>
      <IGText size={24} lineHeight={56} weight="700" color={NAVY} textAlign="right">
        {spec}
      </IGText>
    </RowView>
  );
}

function GrenadierSpecPerformanceTab(props: { selectedTab: Fuel; onTabPress: (fuel: Fuel) => unknown }) {
  const { styles, gray300 } = useResponsiveStyle(createStyles);
  return (
    <RowView justifyContent="flex-start" gap={16} accessibilityRole="tablist" style={styles.fuels}>
      {GRENADIER_PERFORMANCE_TAB_LIST.map((fuel) => {
        const isSelected = fuel === props.selectedTab;
        return (
          <KVPressable
            key={fuel}
            accessibilityRole="tab"
            aria-selected={isSelected}
            onPress={() => props.onTabPress(fuel)}
          >
            <KVText b1 weight={isSelected ? '700' : '400'} color={isSelected ? undefined : gray300}>
              {fuel}
            </KVText>
          </KVPressable>
        );
      })}
    </RowView>
  );
}

function GrenadierSpecUtilityItem({ title, specList }: GrenadierUtilityGroup) {
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.group}>
      <KVText b1 weight="700">
        {title}
      </KVText>
      {specList.map((spec) => (
        <KVText key={spec} b4 weight="400" color={gray500}>
          {spec}
        </KVText>
      ))}
    </View>
  );
}

/** The car's dimensions, performance and equipment. */
export const GrenadierSpecSection = memo(function GrenadierSpecSection() {
  const { styles } = useResponsiveStyle(createStyles);
  const [fuel, setFuel] = useState<Fuel>('가솔린');
  const trackFirstTouch = useFirstTouch('GRENADIER_SPEC_SCROLL');
  return (
    // A touch that becomes a scroll ends with `onTouchCancel`.
    <View onTouchEnd={trackFirstTouch} onTouchCancel={trackFirstTouch} style={styles.blocks}>
      <View>
        <GrenadierSummaryTitle title={'DIMENSIONS\nAND CAPABILITY'} containerStyle={styles.title} />
        {GRENADIER_DIMENSIONS_AND_CAPABILITY_SPECS_LIST.map((row) => (
          <GrenadierSpecRowItem key={row.title} {...row} />
        ))}
      </View>
      <View>
        <GrenadierSummaryTitle title="PERFORMANCE" containerStyle={styles.title} />
        <GrenadierSpecPerformanceTab selectedTab={fuel} onTabPress={setFuel} />
        {PERFORMANCE[fuel].map((row) => (
          <GrenadierSpecRowItem key={row.title} {...row} />
        ))}
      </View>
      <View>
        <GrenadierSummaryTitle title="UTILITY" containerStyle={styles.title} />
        {GRENADIER_UTILITY_LIST.map((group) => (
          <GrenadierSpecUtilityItem key={group.title} {...group} />
        ))}
      </View>
    </View>
  );
});
