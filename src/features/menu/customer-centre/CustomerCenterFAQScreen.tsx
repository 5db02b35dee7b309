import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { View } from 'react-native';
import { AccordionList, AccordionRow, type AccordionState } from '@/design-system/AccordionRow';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { ListBaseFilter } from '@/design-system/ListBaseFilter';
import { QueryView } from '@/design-system/QueryView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVStyles } from '@/design-system/scaling';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { FAQ_CATEGORIES, faqQuery } from './queries';

const FILTERS = [{ id: 'all', title: '전체' }, ...FAQ_CATEGORIES];

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    line: { flexDirection: 'row', gap: adjustScale(8) },
    text: { flex: 1 },
    answer: { paddingVertical: adjustScale(16) },
  }) as const;

type Question = { title: string; description: string };

function FAQAccordion({ title, description, ...state }: AccordionState & Question) {
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <AccordionRow
      {...state}
      header={
        <View style={styles.line}>
          <KVIcon icon="icon-alphabet-q-24" />
          <KVText b4 weight="500" containerStyle={styles.text}>
            {title}
          </KVText>
        </View>
      }
    >
      <View style={[styles.line, styles.answer]}>
        <KVIcon icon="icon-alphabet-a-24" />
        <KVText b5 weight="400" containerStyle={styles.text}>
          {description}
        </KVText>
      </View>
    </AccordionRow>
  );
}

function FAQList({ questions }: { questions: Question[] }) {
  if (questions.length === 0) return <KVEmptyContents emptyDescription="질문이 없어요." />;
  return (
    <AccordionList
      items={questions}
      renderRow={(question, state) => <FAQAccordion key={question.title} {...question} {...state} />}
    />
  );
}

export default function CustomerCenterFAQScreen() {
  const { adjustScale } = useKVStyles();
  const faq = useQuery(faqQuery);
  const [selectedFilter, setSelectedFilter] = useState<string | number>('all');
  return (
    <SubScreenView>
      <ListBaseFilter
        items={FILTERS}
        selectedId={selectedFilter}
        onItemPress={({ id }) => setSelectedFilter(id)}
        wrapperStyle={{ paddingVertical: adjustScale(12) }}
      />
      <QueryView query={faq} errorSubject="질문을">
        {(allQuestions) => (
          // A new key closes the open answer.
          <FAQList
            key={selectedFilter}
            questions={allQuestions.filter(({ category }) => selectedFilter === 'all' || category === selectedFilter)}
          />
        )}
      </QueryView>
    </SubScreenView>
  );
}
