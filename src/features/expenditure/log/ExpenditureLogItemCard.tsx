import { memo } from 'react';
import { View } from 'react-native';
import type { InsuranceCompany } from '@/api/rest/driver.types';
import { dayjs } from '@/core/date';
import { wonText } from '@/core/format';
import { InsurerPicture } from '@/design-system/InsurerPicture';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { categoryOf } from '../categories';
import type { ExpenditureLog } from '../expenditureLogApi';
import { RepairLines } from '../RepairLines';
import { hasRepairs } from '../repairItems';
import { entryLook } from './entryLook';

const PICTURE_SIZE = 40;

const createStyles = ({ adjustScale, basePadding, gray50 }: StyleValues) => {
  const gap = adjustScale(12);
  return {
    card: { paddingHorizontal: basePadding, paddingVertical: adjustScale(14), gap },
    row: { flexDirection: 'row', alignItems: 'center', gap },
    picture: { width: adjustScale(PICTURE_SIZE), height: adjustScale(PICTURE_SIZE) },
    badge: { position: 'absolute', right: adjustScale(-4), bottom: adjustScale(-2) },
    title: { flex: 1 },
    amount: { alignItems: 'flex-end' },
    canceled: { textDecorationLine: 'line-through' },
    notes: {
      marginLeft: adjustScale(PICTURE_SIZE) + gap,
      padding: adjustScale(12),
      borderRadius: adjustScale(8),
      gap: adjustScale(4),
      backgroundColor: gray50,
    },
  } as const;
};

type Props = {
  data: ExpenditureLog;
  /** Missing while they load. */
  insurers?: InsuranceCompany[];
  onPressCard: (entry: ExpenditureLog) => unknown;
};

export const ExpenditureLogItemCard = memo(function ExpenditureLogItemCard({ data, insurers, onPressCard }: Props) {
  const { styles, gray500, gray400, 'primary-green500': primaryGreen500, gray700 } = useResponsiveStyle(createStyles);
  const { title, icon, insurer } = entryLook(data, insurers);
  const { memo: note, repairLogList, canceledDt } = data;
  const hasRepairLines = hasRepairs(repairLogList);
  const { subText } = categoryOf(data.expenditureType);
  return (
    <KVPressable onPress={() => onPressCard(data)} style={styles.card}>
      <View style={styles.row}>
        <View style={styles.picture}>
          {insurer ? (
            <InsurerPicture {...insurer} icon={icon} size={PICTURE_SIZE} />
          ) : (
            <KVIcon icon={icon} size={PICTURE_SIZE} contentFit="contain" />
          )}
          {data.isAutoRegister && (
            <KVIcon icon="icon-auto-badge-16" size={18} accessibilityLabel="자동 입력" containerStyle={styles.badge} />
          )}
        </View>
        <View style={styles.title}>
          <KVText b4 weight="600" numberOfLines={1}>
            {title}
          </KVText>
          <KVText dt1 color={gray500}>
            {dayjs(data.expenditureDate).format('YY. MM. DD')}
          </KVText>
        </View>
        <View style={styles.amount}>
          <KVText
            b4
            weight="600"
            color={canceledDt ? gray400 : primaryGreen500}
            style={!!canceledDt && styles.canceled}
          >
            {wonText(data.amount)}
          </KVText>
          <KVText dt1 color={gray500}>
            {canceledDt ? `${subText} 결제 취소` : subText}
          </KVText>
        </View>
      </View>
      {(!!note || hasRepairLines) && (
        <View style={styles.notes}>
          {!!note && (
            <KVText b5 weight="400" color={gray700}>
              {note}
            </KVText>
          )}
          {hasRepairLines && <RepairLines lines={repairLogList} />}
        </View>
      )}
    </KVPressable>
  );
});
