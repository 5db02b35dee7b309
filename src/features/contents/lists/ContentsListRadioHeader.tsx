import { View } from 'react-native';
import { settings } from '@/core/settings';
import { useKVStyles } from '@/design-system/scaling';
import { ContentsListSectionHeader } from '../cards/ContentsListSectionHeader';
import { Picture } from '../cards/Picture';

export const ContentsListRadioHeader = () => {
  const { adjustScale } = useKVStyles();
  return (
    <View style={{ gap: adjustScale(32) }}>
      <Picture
        uri={`${settings.S3_IMG_BUCKET_URL}/contents/content_radio_list_headerV2.jpg`}
        fullWidth
        aspectRatio={75 / 47}
      />
      <ContentsListSectionHeader
        title="귀로 듣는 재미, 카브린 Radio"
        description="매주 수요일 오후 5시 새로운 에피소드가 공개됩니다."
        paddingVertical={0}
      />
    </View>
  );
};
