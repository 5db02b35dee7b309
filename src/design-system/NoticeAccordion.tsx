import { View } from 'react-native';
import { AccordionList, AccordionRow, type AccordionState } from './AccordionRow';
import { KVText } from './KVText';
import { useKVStyles } from './scaling';
import { useResponsiveStyle } from './useResponsiveStyle';

export type NoticeAccordionItem = {
  title: string;
  description: string;
  limitDescription?: string;
  additionalFee?: string;
};

function Section({ label, text }: { label?: string; text: string }) {
  const { adjustScale, gray700 } = useResponsiveStyle();
  return (
    <View style={{ gap: adjustScale(4) }}>
      {!!label && (
        <KVText dt1 weight="600" color={gray700}>
          {label}
        </KVText>
      )}
      <KVText b5 weight="400">
        {text}
      </KVText>
    </View>
  );
}

type Props = AccordionState & { item: NoticeAccordionItem; hasServiceLabel?: boolean };

/** A rule of a service, or a question with its answer. */
export function NoticeAccordion({ item, hasServiceLabel = true, ...state }: Props) {
  const { title, description, limitDescription, additionalFee } = item;
  const { adjustScale, basePadding } = useKVStyles();
  return (
    <AccordionRow
      {...state}
      header={
        <KVText b4 weight="500">
          {title}
        </KVText>
      }
    >
      <View style={{ paddingVertical: basePadding, gap: adjustScale(16) }}>
        <Section label={hasServiceLabel ? '서비스 내용' : undefined} text={description} />
        {!!limitDescription && <Section label="서비스 제한" text={limitDescription} />}
        {!!additionalFee && <Section label="추가 비용" text={additionalFee} />}
      </View>
    </AccordionRow>
  );
}

type ListProps = { itemList: readonly NoticeAccordionItem[]; hasServiceLabel?: boolean };

/** A screen of rules or questions. */
export function NoticeAccordionList({ itemList, hasServiceLabel }: ListProps) {
  const { adjustScale, gray50 } = useResponsiveStyle();
  return (
    <AccordionList
      items={itemList}
      renderRow={(item, state) => <NoticeAccordion key={item.title} {...{ item, hasServiceLabel }} {...state} />}
      showsVerticalScrollIndicator={false}
      style={{ flex: 1, backgroundColor: gray50 }}
      contentContainerStyle={{ paddingBottom: adjustScale(80) }}
    />
  );
}
