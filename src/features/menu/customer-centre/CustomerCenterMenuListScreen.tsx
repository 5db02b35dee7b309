import { push } from '@/core/navigation';
import { settings } from '@/core/settings';
import { MenuItem } from '@/design-system/MenuItem';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVTheme } from '@/design-system/theme';

const openPage = (uri: string, title: string) => () => push('CommonWebView', { uri, hasHeader: true, title });

const CUSTOMER_CENTER_MENU_LIST = [
  { title: '공지사항', onNavigate: () => push('CustomerCenterNoticeScreen') },
  { title: '자주 묻는 질문', onNavigate: () => push('CustomerCenterFAQScreen') },
  { title: '문의하기', onNavigate: openPage(settings.CHANNEL_TALK_URL, '문의하기') },
  { title: '사업제휴 문의', onNavigate: openPage(settings.PARTNERSHIP_INQUIRY_URL, '사업제휴 문의') },
];

export default function CustomerCenterMenuListScreen() {
  const { gray50 } = useKVTheme();
  return (
    <SubScreenView style={{ backgroundColor: gray50 }}>
      {CUSTOMER_CENTER_MENU_LIST.map((row) => (
        <MenuItem key={row.title} {...row} />
      ))}
    </SubScreenView>
  );
}
