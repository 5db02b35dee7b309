import { useQuery } from '@tanstack/react-query';
import type { CustomerCenterNoticeItem } from '@/api/rest/driver.types';
import { dayjs } from '@/core/date';
import { AccordionList, AccordionRow, type AccordionState } from '@/design-system/AccordionRow';
import { HtmlText } from '@/design-system/html/HtmlText';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { KVText } from '@/design-system/KVText';
import { QueryView } from '@/design-system/QueryView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVTheme } from '@/design-system/theme';
import { noticesQuery } from './queries';

function NoticeAccordion({ title, createdAt, contents, ...state }: AccordionState & CustomerCenterNoticeItem) {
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
            {dayjs(createdAt).format('YYYY.MM.DD.')}
          </KVText>
        </>
      }
    >
      <HtmlText source={contents} color={gray700} />
    </AccordionRow>
  );
}

function NoticeList({ noticeList }: { noticeList: CustomerCenterNoticeItem[] }) {
  if (noticeList.length === 0) return <KVEmptyContents emptyDescription="공지사항이 없어요" />;
  return (
    <AccordionList
      items={noticeList}
      renderRow={(notice, state) => (
        <NoticeAccordion key={`${notice.createdAt} ${notice.title}`} {...notice} {...state} />
      )}
    />
  );
}

export default function CustomerCenterNoticeScreen() {
  const notices = useQuery(noticesQuery);
  return (
    <SubScreenView>
      <QueryView query={notices} errorSubject="공지사항을">
        {(noticeList) => <NoticeList noticeList={noticeList} />}
      </QueryView>
    </SubScreenView>
  );
}
