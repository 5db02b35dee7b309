import { View } from 'react-native';
import { isPaidByMonth } from '@/core/constants/newCar';
import { KVImage } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { LoadErrorLine } from '@/design-system/LoadError';
import { Loading } from '@/design-system/Loading';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { SaleConditionChip, typeNames } from '../NewCaImmediatelyChips';

export type SaleModelProps = {
  modelName?: string;
  modelImgPath?: string;
  brandImgPath?: string;
  paymentType: string;
  saleTypeList?: readonly string[];
  isLoading: boolean;
  /** Passed only when the model could not be loaded. */
  onRetry?: () => unknown;
};

/** The conditions behind the monthly payment of every lease and rental. */
const CONDITIONS = ['선납금 30%', '48개월', '2만km'];

const createStyles = ({ adjustScale, basePadding, white }: StyleValues) =>
  ({
    card: { alignItems: 'center', gap: adjustScale(12), padding: basePadding, backgroundColor: white },
    waiting: { height: adjustScale(120) },
    chips: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: adjustScale(4) },
  }) as const;

/** The model whose cars are listed below. */
export function NewCaImmediatelyCarDetailInfoCard(props: SaleModelProps) {
  const { modelName, modelImgPath, brandImgPath, paymentType, saleTypeList, isLoading, onRetry } = props;
  const { styles, adjustScale } = useResponsiveStyle(createStyles);
  const isByMonth = isPaidByMonth(paymentType);
  return (
    <View style={styles.card}>
      {isLoading ? (
        <View style={styles.waiting}>
          <Loading size={32} />
        </View>
      ) : (
        <KVImage uri={modelImgPath} width={adjustScale(200)} aspectRatio={5 / 3} resizeMode="contain" />
      )}
      <RowView gap={8} style={{ maxWidth: '100%' }}>
        <KVImage uri={brandImgPath} width={adjustScale(24)} aspectRatio={1} resizeMode="contain" />
        <KVText b2 weight="700" numberOfLines={1} containerStyle={{ flexShrink: 1 }}>
          {modelName}
        </KVText>
      </RowView>
      {onRetry && <LoadErrorLine errorSubject="차량 정보를" onRetry={onRetry} />}
      <View style={styles.chips}>
        {typeNames(saleTypeList).map((name) => (
          <SaleConditionChip key={name} text={name} isDark />
        ))}
        {isByMonth ? (
          CONDITIONS.map((text) => <SaleConditionChip key={text} text={text} />)
        ) : (
          <SaleConditionChip text="할부/일시불" isDark />
        )}
      </View>
    </View>
  );
}
