import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';
import { insurersQuery } from '@/api/queries/insurers';
import { InsurerPicture } from '@/design-system/InsurerPicture';
import { KVActionSheet } from '@/design-system/KVActionSheet';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { formatPolicyDay } from '../policyDates';

type Props = {
  /** YYYY-MM-DD. The server spells the name like this. */
  expecetedDate: string;
  /** The insurer's id. */
  insuranceId: number;
  insuranceName: string;
  onUpdateReNewInsurancePress: () => unknown;
  onDeleteReNewInsurancePress: () => unknown;
};

const createStyles = ({ adjustScale, gray100, gray50 }: StyleValues) =>
  ({
    card: {
      borderWidth: 1,
      borderRadius: adjustScale(12),
      padding: adjustScale(16),
      gap: adjustScale(16),
      borderColor: gray100,
    },
    header: { alignItems: 'flex-start' },
    texts: { flex: 1, gap: adjustScale(4) },
    insurer: { borderRadius: adjustScale(8), padding: adjustScale(12), backgroundColor: gray50 },
  }) as const;

/** A car's renewal insurance, with a menu to change or delete it. */
export function GNBReNewInsuranceCard(props: Props) {
  const { expecetedDate, insuranceId, insuranceName, onUpdateReNewInsurancePress, onDeleteReNewInsurancePress } = props;
  const { styles, gray500, error } = useResponsiveStyle(createStyles);
  const { data: insurers, isPending } = useQuery(insurersQuery);
  const insurer = insurers?.find(({ insuranceCompanyId }) => insuranceCompanyId === insuranceId);
  const menu = useBottomSheet();
  return (
    <View style={styles.card}>
      <RowView style={styles.header}>
        <View style={styles.texts}>
          <KVText b4 weight="600">
            등록 예정 보험
          </KVText>
          <KVText b5 color={gray500}>
            기존에 등록한 보험 만료 이후 자동 적용됩니다.
          </KVText>
        </View>
        <KVIconButton icon="icon-more-vertical-24" label="등록 예정 보험 메뉴" onPress={menu.openSheet} />
      </RowView>
      <RowView gap={12} style={styles.insurer}>
        <InsurerPicture logo={insurer?.logoCopy} isLoading={isPending} size={36} />
        <View style={styles.texts}>
          <KVText weight="600">{insuranceName}</KVText>
          <KVText b5 color={gray500}>{`갱신일: ${formatPolicyDay(expecetedDate)}`}</KVText>
        </View>
      </RowView>
      <KVActionSheet
        label="등록 예정 보험 메뉴"
        visible={menu.isVisible}
        canCloseBackdropPress
        menuList={[
          { id: 'update', name: '등록 예정 보험 수정' },
          { id: 'delete', name: '등록 예정 보험 삭제', color: error, isIrreversible: true },
        ]}
        onPress={async (id) => {
          if (id === 'delete') await onDeleteReNewInsurancePress();
          menu.closeSheet();
          if (id === 'update') onUpdateReNewInsurancePress();
        }}
        onClose={menu.closeSheet}
      />
    </View>
  );
}
