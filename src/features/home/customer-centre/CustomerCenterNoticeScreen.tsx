import { useQuery } from '@tanstack/react-query';
import { ScrollView } from 'react-native';
import { dayjs } from '@/core/date';
import { AccordionRow, type AccordionState, useAccordion } from '@/design-system/AccordionRow';
import { HtmlText } from '@/design-system/html/HtmlText';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { KVText } from '@/design-system/KVText';
import { QueryView } from '@/design-system/QueryView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVTheme } from '@/design-system/theme';
import { noticesQuery } from './queries';

type Notice = { title: string; date: string; description: string };

function NoticeAccordion({ title, date, description, ...state }: AccordionState & Notice) {
  const { gray500, gray700 } = useKVTheme();
  return (
    <AccordionRow
      {...state}
      header={
        <>
          <KVText b4 weight="500">
            {title}
          </KVText>
          <KVText dt1 color={gray500}>
            {dayjs(date).format('YYYY.MM.DD.')}
          </KVText>
        </>
      }
    >
      <HtmlText source={description} color={gray700} />
    </AccordionRow>
  );
}

function NoticeList({ noticeList }: { noticeList: Notice[] }) {
  const stateOf = useAccordion();
  if (noticeList.length === 0) return <KVEmptyContents emptyDescription="공지사항이 없어요" />;
  return (
    <ScrollView>
      {noticeList.map((notice, index) => (
        <NoticeAccordion key={`${notice.date} ${notice.title}`} {...notice} {...stateOf(index)} />
      ))}
    </ScrollView>
  );
}

export default function CustomerCenterNoticeScreen() {
  const notices = useQuery(noticesQuery);
  return (
    <SubScreenView>
      <QueryView query={notices} errorSubject="공지사항을">
        {(list) => (
          <NoticeList
            noticeList={list.map(({ title, createdAt, contents }) => ({
              title,
              date: createdAt,
              description: contents,
            }))}
          />
        )}
      </QueryView>
    </SubScreenView>
  );
}
