import { useState } from 'react';
import { View } from 'react-native';
import type { InstantDeliveryCar } from '@/api/queries/instantDelivery.types';
import { addCommas } from '@/core/format';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useKVStyles } from '@/design-system/scaling';
import { ListItem, RectangleTag } from '@/design-system/ui-kit';
import { CarField } from '../car/CarField';
import { distanceText } from './distanceText';

/** How many options are shown before "더보기". */
const MAX_OPTION_COUNT = 5;

function MoreOptionList({ options }: { options: NonNullable<InstantDeliveryCar['options']> }) {
  const [isOpen, setOpen] = useState(false);
  const { adjustScale } = useKVStyles();
  return (
    <View style={{ gap: adjustScale(4) }}>
      {options.slice(0, isOpen ? undefined : MAX_OPTION_COUNT).map(({ id, name }) => (
        <ListItem key={id} text={name} weight="600" />
      ))}
      {!isOpen && options.length > MAX_OPTION_COUNT && (
        <KVPressable
          onPress={() => setOpen(true)}
          style={{ alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center', paddingTop: adjustScale(4) }}
        >
          <KVText b5 weight="600">
            더보기
          </KVText>
          <KVIcon icon="icon-caret-down-24" size={20} />
        </KVPressable>
      )}
    </View>
  );
}

/** The terms, colours and options of the offer. */
export function ConsultingGradeFieldSection({ car }: { car: InstantDeliveryCar }) {
  const { advancePayment, contractPeriod, contractDistance, monthlyPrice, externalColor, internalColor, options } = car;
  const { adjustScale, basePadding } = useKVStyles();
  const tags = [
    advancePayment && `선납금 ${advancePayment}%`,
    contractPeriod && `${contractPeriod}개월`,
    contractDistance && distanceText(contractDistance),
  ].filter((tag) => !!tag);
  return (
    <View style={{ paddingHorizontal: basePadding, paddingVertical: adjustScale(12) }}>
      {tags.length > 0 && (
        <RowView justifyContent="flex-start" gap={4} style={{ flexWrap: 'wrap', paddingVertical: adjustScale(8) }}>
          {tags.map((tag) => (
            <RectangleTag key={tag} variant="blue">
              {tag}
            </RectangleTag>
          ))}
        </RowView>
      )}
      {!!monthlyPrice && <CarField title="예상납입금" content={`월 ${addCommas(monthlyPrice)}원`} />}
      <CarField title="외장색상" content={externalColor?.name} />
      <CarField title="내장색상" content={internalColor?.name} />
      {!!options?.length && <CarField title="추가옵션" content={<MoreOptionList options={options} />} />}
    </View>
  );
}
