import { ScrollView, View } from 'react-native';
import type { CarServiceShop, ChargerStatus } from '@/api/rest/nearby.types';
import { useThisMinute } from '@/core/clock';
import { dayjs } from '@/core/date';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { LoadErrorLine } from '@/design-system/LoadError';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { ChargerCard } from './ChargerCard';
import { chargerGroup, plugTypes } from './chargers';
import { Section } from './Section';
import { useStation } from './useStation';

const SPEEDS: [speed: ChargerStatus['chgerSpeed'], title: string][] = [
  ['slow', '완속'],
  ['rapid', '급속'],
];

function ChargerGroup({
  station,
  speed,
  title,
}: {
  station: CarServiceShop;
  speed: ChargerStatus['chgerSpeed'];
  title: string;
}) {
  const { green600, adjustScale, basePadding } = useResponsiveStyle();
  const { list, count, rechargeableCount } = chargerGroup(station, speed);
  if (count === 0) return null;
  return (
    <View style={{ gap: adjustScale(8) }}>
      <RowView>
        <RowView gap={4}>
          <KVIcon icon="icon-charge-16" size={16} />
          <KVText b4 weight="600">
            {title}
          </KVText>
        </RowView>
        <KVText b5>{plugTypes(station, speed)}</KVText>
      </RowView>
      <KVText dt1>
        {`${count}대 중 `}
        <KVText dt1 weight="600" color={green600}>
          {`${rechargeableCount}대 `}
        </KVText>
        충전가능
      </KVText>
      <ScrollView
        horizontal
        scrollsToTop={false}
        bounces={false}
        nestedScrollEnabled
        showsHorizontalScrollIndicator={false}
        // The cards scroll from edge to edge of the window.
        style={{ marginHorizontal: -basePadding }}
        contentContainerStyle={{ gap: adjustScale(6), paddingHorizontal: basePadding }}
      >
        {list.map((charger, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: stations may give two chargers one id
          <ChargerCard key={`${charger.chgerId}_${index}`} charger={charger} />
        ))}
      </ScrollView>
    </View>
  );
}

/** The chargers of a station with their present state. */
export function ElcUsageStatus({ id }: { id: number }) {
  const { gray500, gray700, adjustScale } = useResponsiveStyle();
  const currentMinute = useThisMinute();
  const query = useStation(id);
  const station = query.data;
  const { busi_name, car_type } = station ?? {};
  return (
    <>
      <Section
        title="이용 현황"
        rightComponent={
          <KVPressable accessibilityHint="새로고침" onPress={() => query.refetch()}>
            <RowView gap={4}>
              <KVText dt1 weight="400" color={gray500}>
                {`${dayjs(query.dataUpdatedAt || currentMinute).format('YY. MM. DD HH:mm')} 기준`}
              </KVText>
              <KVIcon icon="icon-refresh-16" size={16} />
            </RowView>
          </KVPressable>
        }
      >
        {query.isLoadingError && <LoadErrorLine errorSubject="이용 현황을" onRetry={query.refetch} />}
        {station && SPEEDS.map(([speed, title]) => <ChargerGroup key={speed} {...{ station, speed, title }} />)}
      </Section>
      <Section title="충전소 정보">
        <View style={{ gap: adjustScale(4) }}>
          {!!busi_name && <KVText b4 color={gray700}>{`운영기관 : ${busi_name}`}</KVText>}
          {!!car_type && <KVText b4 color={gray700}>{`충전 가능 차량 : ${car_type}`}</KVText>}
        </View>
      </Section>
    </>
  );
}
