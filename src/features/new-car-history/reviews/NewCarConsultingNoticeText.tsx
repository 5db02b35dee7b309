import { View } from 'react-native';
import { consultingNoticeList } from '@/core/constants/texts';
import { KVText } from '@/design-system/KVText';
import { useKVStyles } from '@/design-system/scaling';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Notice = (typeof consultingNoticeList)[number];

function NewCarConsultingNotiveItem({ isNumber, listNumber, text }: Notice) {
  const { gray500, adjustScale } = useResponsiveStyle();
  return (
    <View style={{ flexDirection: 'row', paddingLeft: isNumber ? 0 : adjustScale(16) }}>
      <KVText dt1 color={gray500} containerStyle={{ width: adjustScale(16) }}>
        {isNumber ? `${listNumber}.` : '·'}
      </KVText>
      <KVText dt1 weight="400" color={gray500} containerStyle={{ flex: 1 }}>
        {text}
      </KVText>
    </View>
  );
}

/** The rules for reviews. */
export const NewCarConsultingNoticeText = () => {
  const { adjustScale } = useKVStyles();
  return (
    <View style={{ gap: adjustScale(6) }}>
      {consultingNoticeList.map((notice) => (
        <NewCarConsultingNotiveItem key={notice.text} {...notice} />
      ))}
    </View>
  );
};
