import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useKVStyles } from '@/design-system/scaling';
import { NewCarDomesticTooltip } from './NewCarDomesticTooltip';

const EXPLANATION = {
  domestic: '해당 가격은 기본 차량가격과 선택옵션 가격을\n합한 예상 금액으로 상담 시 변경될 수 있습니다.',
  imported: '해당 가격은 예상 금액으로\n상담 시 변경될 수 있습니다',
};

type Props = {
  isDomestic?: boolean;
  onExplain?: () => unknown;
  /** The price, at the right. */
  children: ReactNode;
};

/** The expected price of a car. A tap on the label shows an explanation until the user closes it. */
export function ExpectedPriceRow({ isDomestic, onExplain, children }: Props) {
  const [isTooltipOpen, setIsTooltipOpen] = useState(false);
  const { adjustScale } = useKVStyles();
  return (
    <View>
      <RowView gap={12}>
        <KVPressable
          onPress={() => {
            setIsTooltipOpen(true);
            onExplain?.();
          }}
          style={{ flexDirection: 'row', alignItems: 'center', gap: adjustScale(4) }}
        >
          <KVText b5 weight="600">
            예상 차량가격
          </KVText>
          <KVIcon icon="icon-info-line-gray-16" size={16} />
        </KVPressable>
        {children}
      </RowView>
      {isTooltipOpen && (
        <NewCarDomesticTooltip
          text={isDomestic ? EXPLANATION.domestic : EXPLANATION.imported}
          hasClose
          onClosePress={() => setIsTooltipOpen(false)}
          arrowLeft={adjustScale(95)}
          containerStyle={{ bottom: '100%', left: 0, marginBottom: adjustScale(8) }}
        />
      )}
    </View>
  );
}
